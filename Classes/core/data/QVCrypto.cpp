/*
 * Decrypts data tables in place with the key from the deployment, which is read at each call.
 */
#include "core/data/QVCrypto.h"

#include <crypto++/aes.h>
#include <crypto++/modes.h>

#include "core/constants/Deployment.h"
#include "engine/base/Log.h"

QVCrypto& QVCrypto::getInstance() {
    static QVCrypto crypto;
    return crypto;
}

std::string QVCrypto::decrypt(std::string bytes) const {
    const auto& key = deployment().dataTableKey;
    // The key doubles as the initialisation vector, which must be one block of 16 bytes. The empty
    // result then fails to parse in QVJson, so the table counts as missing.
    if (key.size() != CryptoPP::AES::BLOCKSIZE) {
        engine::log("the decrypt error: %s", "the key of the data tables needs 16 characters");
        return {};
    }
    const auto* keyBytes = reinterpret_cast<const CryptoPP::byte*>(key.data());
    auto* data = reinterpret_cast<CryptoPP::byte*>(bytes.data());
    CryptoPP::CFB_Mode<CryptoPP::AES>::Decryption cipher(keyBytes, key.size(), keyBytes);
    cipher.ProcessData(data, data, bytes.size());
    return bytes;
}
