#pragma once
#include "engine/core/Fields.h"

#include <string>
#include <string_view>

namespace engine {
class Random;
}

namespace framework {

struct Helpers {
    static std::string SetSpaces(std::string text);  // "1234567" becomes "1 234 567"; a minus sign counts as a digit
};

struct StringUtils {
    static constexpr std::string_view Alphabet = "ABCDEFGHJKLMNPQRSTUVWXYZabcdefghijkmnopqrstuvwxyz0123456789";
    static std::string Random(engine::Random& random, int length, std::string_view alphabet = Alphabet);
    static std::string RemoveSpace(std::string text);
};

// For random texts with signs of one's own choice.
struct RandomStringGenerator {
    static constexpr std::string_view ALPHABET = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcedfghijklmnopqrstuvwxyz";
    static constexpr std::string_view KEYBOARD_ALPHABET =
        "ABCDEFGHIJKLMNOPQRSTUVWXYZabcedfghijklmnopqrstuvwxyz1234567890-=!@#$%^&*(){}";
    static constexpr std::string_view FILE_ALPHABET =
        "ABCDEFGHIJKLMNOPQRSTUVWXYZabcedfghijklmnopqrstuvwxyz1234567890-_";
    static std::string Get(engine::Random& random, int length, std::string_view alphabet) {
        return StringUtils::Random(random, length, alphabet);
    }
};

struct EnumHelpers {
    template <engine::NamedEnum E>
    static E ToEnum(std::string_view name, E otherwise) {
        return engine::FromName<E>(name).value_or(otherwise);
    }
};

}  // namespace framework
