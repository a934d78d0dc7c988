#include "game/menus/name/PlayerName.h"

#include "engine/core/Characters.h"
#include "engine/core/Text.h"

namespace menus {

bool IsName(std::string_view text) {
    using enum engine::CharacterKind;
    if (text.empty()) return false;
    for (std::size_t at = 0; at < text.size();) {
        const bool isFirst = at == 0;
        const char32_t character = engine::NextCharacter(text, at);
        const engine::CharacterKind kind = engine::KindOf(character);
        if (kind == Letter || character == '_') continue;
        if (isFirst || (kind != Digit && kind != Space && character != '-' && character != '+')) return false;
    }
    return true;
}

}  // namespace menus
