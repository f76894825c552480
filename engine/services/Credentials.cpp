/*
 * Keeps named secrets in one encrypted file, beside the file with its key. The map is read and
 * decrypted anew whenever the storage is asked, and a change writes it back whole. Secrets whose
 * writing failed wait in a map in memory, which get asks first. The writable folder of Files has
 * to be set before the first use.
 */
#include "engine/services/Credentials.h"

#include <cryptopp/aes.h>
#include <cryptopp/gcm.h>
#include <cryptopp/osrng.h>

#include "engine/base/Log.h"
#include "engine/services/Files.h"
#include "engine/services/TextMap.h"

namespace engine {
namespace {

constexpr int OwnerOnly = 0600;
constexpr std::size_t KeySize = 32, NonceSize = 12, TagSize = 16;

std::string keyPath() {
    return Files::instance().writablePath() + "device.key";
}
std::string dataPath() {
    return Files::instance().writablePath() + "credentials";
}

CryptoPP::byte* bytes(std::string& text) {
    return reinterpret_cast<CryptoPP::byte*>(text.data());
}
const CryptoPP::byte* bytes(const std::string& text) {
    return reinterpret_cast<const CryptoPP::byte*>(text.data());
}

std::string randomBytes(std::size_t size) {
    std::string text(size, '\0');
    CryptoPP::OS_GenerateRandomBlock(false, bytes(text), size);
    return text;
}

// A key file of another size counts as no key at all.
std::optional<std::string> readKey() {
    std::optional<std::string> key = Files::instance().read(keyPath());
    return key && key->size() == KeySize ? key : std::nullopt;
}

// The file is the nonce, the tag and the encrypted text, one after the other.
std::string encrypt(const std::string& key, const std::string& text) {
    // GCM must not use a nonce twice with the same key, so each encryption draws a new one. A text
    // of 100 bytes makes a file of 12 + 16 + 100 = 128.
    const std::string nonce = randomBytes(NonceSize);
    std::string tag(TagSize, '\0'), secret(text.size(), '\0');
    CryptoPP::GCM<CryptoPP::AES>::Encryption cipher;
    cipher.SetKeyWithIV(bytes(key), key.size(), bytes(nonce), nonce.size());
    cipher.EncryptAndAuthenticate(bytes(secret), bytes(tag), tag.size(), bytes(nonce), NonceSize, nullptr, 0,
                                  bytes(text), text.size());
    return nonce + tag + secret;
}

std::optional<std::string> decrypt(const std::string& key, const std::string& file) {
    // Fewer than 28 bytes can't hold the nonce and the tag, and the subtraction below would wrap
    // round. Exactly 28 bytes are an empty text.
    if (file.size() < NonceSize + TagSize) return std::nullopt;
    std::string text(file.size() - NonceSize - TagSize, '\0');
    const CryptoPP::byte* nonce = bytes(file);
    CryptoPP::GCM<CryptoPP::AES>::Decryption cipher;
    cipher.SetKeyWithIV(bytes(key), key.size(), nonce, NonceSize);
    // This is false when key, nonce, tag and encrypted text don't belong together; the decrypted
    // bytes are then dropped.
    const bool genuine = cipher.DecryptAndVerify(bytes(text), nonce + NonceSize, TagSize, nonce, NonceSize,
                                                 nullptr, 0, nonce + NonceSize + TagSize, text.size());
    return genuine ? std::optional(text) : std::nullopt;
}

TextMap load() {
    const std::optional<std::string> file = Files::instance().read(dataPath());
    // Having no file yet is the normal start and isn't logged, unlike a file that can't be
    // decrypted or parsed.
    if (!file) return {};
    const std::optional<std::string> key = readKey();
    const std::optional<std::string> text = key ? decrypt(*key, *file) : std::nullopt;
    std::optional<TextMap> secrets = text ? parseTextMap(*text) : std::nullopt;
    if (!secrets) log("the saved credentials can't be read");
    return secrets.value_or(TextMap());
}

bool save(const TextMap& secrets) {
    std::optional<std::string> key = readKey();
    if (!key) {
        key = randomBytes(KeySize);
        // The key has to be stored before the data encrypted with it; data without its key could
        // not be read again.
        if (!Files::write(keyPath(), *key, OwnerOnly)) return false;
    }
    return Files::write(dataPath(), encrypt(*key, printTextMap(secrets)), OwnerOnly);
}

// What couldn't be written serves until the game ends, so that a full or broken storage keeps nobody out.
TextMap& unsaved() {
    static TextMap secrets;
    return secrets;
}

}  // namespace

Credentials& Credentials::instance() {
    static Credentials credentials;
    return credentials;
}

std::string Credentials::get(const std::string& key) const {
    // A waiting secret is newer than what the file holds for the same key.
    if (const auto found = unsaved().find(key); found != unsaved().end()) return found->second;
    const TextMap secrets = load();
    const auto found = secrets.find(key);
    return found == secrets.end() ? std::string() : found->second;
}

bool Credentials::set(const std::string& key, const std::string& secret) {
    TextMap secrets = load();
    secrets[key] = secret;
    const bool saved = save(secrets);
    if (saved) {
        // An older value still waiting here would hide the one just saved, because get looks here
        // first.
        unsaved().erase(key);
    } else {
        unsaved()[key] = secret;
    }
    return saved;
}

void Credentials::erase(const std::string& key) {
    unsaved().erase(key);
    TextMap secrets = load();
    // Nothing is written when the key wasn't among the loaded secrets, so a file that can't be
    // read stays as it is.
    if (secrets.erase(key) > 0) save(secrets);
}

}  // namespace engine
