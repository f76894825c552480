#pragma once

#include <string>

// The cipher of the data tables: AES-128 in CFB mode, with the deployment's key also as the initialisation
// vector. Text and file have the same length.
class QVCrypto {
  public:
    static QVCrypto& getInstance();

    std::string decrypt(std::string bytes) const;  // empty when the deployment's key is no key
    std::string decrypt(const char* bytes, unsigned long length) const {
        return decrypt(std::string(bytes, length));
    }
};
