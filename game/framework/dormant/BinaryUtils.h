#pragma once
#include <cstddef>
#include <cstdint>
#include <span>
#include <string>
#include <vector>

namespace framework {

// 32-bit integers in bytes, the least significant first; a list has its count before it.
struct BinaryUtils {
    static std::vector<std::int32_t> ReadIntList(std::span<const std::uint8_t> bytes, std::size_t offset);
    static void WriteIntList(std::span<std::uint8_t> bytes, std::size_t offset, const std::vector<std::int32_t>& list);
    static void Write(std::span<std::uint8_t> bytes, std::size_t offset, std::span<const std::uint8_t> value);
    static std::string Xor(std::string text, const std::string& key);  // each byte with every byte of the key
};

}  // namespace framework
