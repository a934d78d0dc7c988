#include "engine/core/Characters.h"

#include <utf8proc.h>

namespace engine {

CharacterKind KindOf(char32_t character) {
    switch (utf8proc_category(static_cast<utf8proc_int32_t>(character))) {
        case UTF8PROC_CATEGORY_LU:
        case UTF8PROC_CATEGORY_LL:
        case UTF8PROC_CATEGORY_LT:
        case UTF8PROC_CATEGORY_LM:
        case UTF8PROC_CATEGORY_LO:
        case UTF8PROC_CATEGORY_MN:  // an accent belongs to its letter
        case UTF8PROC_CATEGORY_MC:
            return CharacterKind::Letter;
        case UTF8PROC_CATEGORY_ND:
            return CharacterKind::Digit;
        case UTF8PROC_CATEGORY_ZS:
            return CharacterKind::Space;
        default:
            return character == '\t' ? CharacterKind::Space : CharacterKind::Other;
    }
}

}  // namespace engine
