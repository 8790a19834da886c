import Vantorel

FairTable { isMat: true }
