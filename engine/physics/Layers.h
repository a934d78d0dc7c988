#pragma once
#include <cstdint>
#include <initializer_list>
#include <string>
#include <string_view>

namespace engine {

// A set of the 32 layers that content/layers.json names: Layers{"Island", "Village"}. An unknown name adds nothing, so
// that a set of such names is empty and meets nothing.
class Layers {
public:
    constexpr Layers() = default;
    Layers(std::initializer_list<std::string_view> names);
    static constexpr Layers All() { return Layers(~0u); }
    static constexpr Layers Default() { return Layers(~(1u << IgnoreRaycast)); }  // what queries look at unless told
    static constexpr Layers Of(int layer) { return Layers(1u << layer); }

    constexpr bool Has(int layer) const { return _bits >> layer & 1; }
    constexpr bool Empty() const { return !_bits; }
    constexpr std::uint32_t Bits() const { return _bits; }
    constexpr Layers operator|(Layers other) const { return Layers(_bits | other._bits); }
    constexpr Layers operator-(Layers other) const { return Layers(_bits & ~other._bits); }
    constexpr bool operator==(const Layers&) const = default;

    static int Number(std::string_view name);  // -1 for an unknown one
    static const std::string& Name(int layer);
    static Layers MetBy(int layer);  // what bodies on a layer collide with: all, unless the text says otherwise

private:
    static constexpr int IgnoreRaycast = 1;
    explicit constexpr Layers(std::uint32_t bits) : _bits(bits) {}
    std::uint32_t _bits = 0;
};

}  // namespace engine
