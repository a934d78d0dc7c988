#pragma once
#include <optional>
#include <string>
#include <string_view>

namespace engine {

// AES-256 in CBC with PKCS#7 padding: a key of 32 bytes, a start of 16. None for other lengths, and for bytes that were
// not made with them.
std::optional<std::string> Encrypt(std::string_view bytes, std::string_view key, std::string_view start);
std::optional<std::string> Decrypt(std::string_view bytes, std::string_view key, std::string_view start);

std::string ToBase64(std::string_view bytes);  // with padding
std::optional<std::string> FromBase64(std::string_view text);

}  // namespace engine
