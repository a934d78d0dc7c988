#include "engine/storage/Cipher.h"

#include <openssl/evp.h>

#include <memory>

namespace engine {
namespace {

const unsigned char* Bytes(std::string_view text) { return reinterpret_cast<const unsigned char*>(text.data()); }
unsigned char* Bytes(std::string& text) { return reinterpret_cast<unsigned char*>(text.data()); }

std::optional<std::string> Run(bool encrypt, std::string_view bytes, std::string_view key, std::string_view start) {
    if (key.size() != 32 || start.size() != 16) return std::nullopt;
    const std::unique_ptr<EVP_CIPHER_CTX, void (*)(EVP_CIPHER_CTX*)> context(EVP_CIPHER_CTX_new(), EVP_CIPHER_CTX_free);
    std::string result(bytes.size() + 16, '\0');
    int size = 0, last = 0;
    const bool done =
        EVP_CipherInit_ex(context.get(), EVP_aes_256_cbc(), nullptr, Bytes(key), Bytes(start), encrypt) &&
        EVP_CipherUpdate(context.get(), Bytes(result), &size, Bytes(bytes), static_cast<int>(bytes.size())) &&
        EVP_CipherFinal_ex(context.get(), Bytes(result) + size, &last);
    if (!done) return std::nullopt;
    result.resize(static_cast<std::size_t>(size + last));
    return result;
}

}  // namespace

std::optional<std::string> Encrypt(std::string_view bytes, std::string_view key, std::string_view start) {
    return Run(true, bytes, key, start);
}
std::optional<std::string> Decrypt(std::string_view bytes, std::string_view key, std::string_view start) {
    return Run(false, bytes, key, start);
}

std::string ToBase64(std::string_view bytes) {
    std::string text((bytes.size() + 2) / 3 * 4 + 1, '\0');  // with room for the end that OpenSSL writes
    text.resize(static_cast<std::size_t>(EVP_EncodeBlock(Bytes(text), Bytes(bytes), static_cast<int>(bytes.size()))));
    return text;
}

std::optional<std::string> FromBase64(std::string_view text) {
    const std::size_t content = text.find_last_not_of('=') + 1, padding = text.size() - content;
    const bool plain =
        text.find_first_not_of("ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/") >= content;
    if (text.size() % 4 != 0 || padding > 2 || !plain) return std::nullopt;
    std::string bytes(text.size() / 4 * 3, '\0');
    if (EVP_DecodeBlock(Bytes(bytes), Bytes(text), static_cast<int>(text.size())) < 0) return std::nullopt;
    bytes.resize(bytes.size() - padding);
    return bytes;
}

}  // namespace engine
