// The library asks for a confirmation that MD5 protects nothing any more. It is the form in which the server
// knows passwords.
#define CRYPTOPP_ENABLE_NAMESPACE_WEAK 1
#include "core/data/Md5.h"

#include <crypto++/md5.h>

#include <array>
#include <cstring>

std::string str2Md5(const std::string& text) {
    constexpr std::size_t Longest = 512;
    std::array<CryptoPP::byte, CryptoPP::Weak::MD5::DIGESTSIZE> digest{};
    CryptoPP::Weak::MD5().CalculateDigest(
        digest.data(), reinterpret_cast<const CryptoPP::byte*>(text.c_str()), strnlen(text.c_str(), Longest));
    std::string hexadecimal;
    for (const auto byte : digest) {
        constexpr const char* Digits = "0123456789abcdef";
        hexadecimal += Digits[byte >> 4];
        hexadecimal += Digits[byte & 15];
    }
    return hexadecimal;
}
