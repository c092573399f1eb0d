export * from './addressSpecification';
