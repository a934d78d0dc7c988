#include "game/framework/dormant/BinaryUtils.h"

#include <algorithm>
#include <cstring>

namespace framework {
namespace {

constexpr std::size_t Size = sizeof(std::int32_t);

template <class T>
std::span<const std::uint8_t> BytesOf(const T& value) {
    return {reinterpret_cast<const std::uint8_t*>(&value), sizeof value};
}

}  // namespace

// A count that promises more than there is gives what there is.
std::vector<std::int32_t> BinaryUtils::ReadIntList(std::span<const std::uint8_t> bytes, std::size_t offset) {
    if (offset > bytes.size() || bytes.size() - offset < Size) return {};
    std::int32_t count = 0;
    std::memcpy(&count, &bytes[offset], Size);
    std::vector<std::int32_t> list(std::min<std::size_t>(std::max(count, 0), (bytes.size() - offset) / Size - 1));
    if (!list.empty()) std::memcpy(list.data(), &bytes[offset + Size], list.size() * Size);
    return list;
}

void BinaryUtils::WriteIntList(std::span<std::uint8_t> bytes, std::size_t offset,
                               const std::vector<std::int32_t>& list) {
    Write(bytes, offset, BytesOf(std::int32_t(list.size())));
    for (std::size_t i = 0; i < list.size(); ++i) Write(bytes, offset + (i + 1) * Size, BytesOf(list[i]));
}

void BinaryUtils::Write(std::span<std::uint8_t> bytes, std::size_t offset, std::span<const std::uint8_t> value) {
    std::ranges::copy(value, bytes.subspan(offset, value.size()).begin());
}

std::string BinaryUtils::Xor(std::string text, const std::string& key) {
    char all = 0;
    for (char c : key) all ^= c;
    for (char& c : text) c ^= all;
    return text;
}

}  // namespace framework
