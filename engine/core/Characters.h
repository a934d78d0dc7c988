#pragma once

namespace engine {

enum class CharacterKind { Letter, Digit, Space, Other };
CharacterKind KindOf(char32_t character);  // in any script

}  // namespace engine
