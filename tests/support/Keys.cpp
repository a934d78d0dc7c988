/*
 * Collects from the code's texts and the content's tables whatever can make up a key, and decides
 * whether a given key can be told. Words reads the folders once; IsTold looks for the whole key
 * first and then lets Fits put it together from pieces and names. The paths are relative, so the
 * program has to run where game and content lie.
 */
#include "tests/support/Keys.h"

#include "engine/storage/Files.h"

#include <algorithm>
#include <filesystem>
#include <regex>
#include <set>
#include <vector>

namespace {

namespace fs = std::filesystem;

// Fields of tables whose text is told when its row's moment comes, and times in which chains may begin.
const std::regex Teller(R"re("(?:ClickKey|OpenKey|Event)": *"([^"]+)"|"_uid": *"(time\.[^"]+)")re");
// Either a key that opens an object or the value of a Uid: one of the two groups matches, and the
// reader takes whichever did.
const std::regex Name(R"re("([\w:]+(?:\.\d)?)" *: *\{|"[Uu]id" *: *"([^"]+)")re");
const std::regex Literal(R"re("([\w.:{}]+)")re");
const std::regex Blank(R"(\{\d\})");

struct Words {
    std::set<std::string> Whole, Pieces, Names;

    Words() {
        Each("game", [&](const std::string& text) {
            Found(text, Literal, [&](const std::smatch& literal) { AddLiteral(literal[1]); });
        });
        Each("content/tables", [&](const std::string& text) {
            Found(text, Teller, [&](const std::smatch& key) { Whole.insert(key[1].matched ? key[1] : key[2]); });
            Found(text, Name, [&](const std::smatch& name) { Names.insert(name[1].matched ? name[1] : name[2]); });
        });
        for (const auto& scene : fs::directory_iterator("content/scenes")) Names.insert(scene.path().stem().string());
    }

    // "craft.item." and ".open" want a name beside them, and so do the pieces of "upgrade.{0}.{1}".
    void AddLiteral(const std::string& literal) {
        Whole.insert(literal);
        // -1 asks for the text between the blanks: upgrade.{0}.{1} gives the pieces "upgrade." and
        // ".".
        for (std::sregex_token_iterator piece(literal.begin(), literal.end(), Blank, -1), end; piece != end; ++piece)
            if (const std::string text = *piece; text.starts_with('.') || text.ends_with('.')) Pieces.insert(text);
    }

    template <class Take>
    static void Each(const char* folder, const Take& take) {
        for (const auto& file : fs::recursive_directory_iterator(folder))
            if (file.is_regular_file()) take(engine::ReadFile(file.path().string()).value_or(""));
    }
    template <class Take>
    static void Found(const std::string& text, const std::regex& what, const Take& take) {
        for (std::sregex_iterator each(text.begin(), text.end(), what), end; each != end; ++each) take(*each);
    }

    // Pieces of code and names of content by turns, with a piece of code among them.
    bool Fits(const std::string& rest, bool afterName, bool hasPiece) const {
        // Names alone prove nothing: without a piece of code the answer is no.
        if (rest.empty()) return hasPiece;
        // Tries the starts, shortest first, and goes on to a longer one when the rest doesn't fit.
        // In craft.item.Rope the piece craft.item. leaves Rope, and if that is a name, the key
        // fits; a second name right after it would not be taken.
        for (std::size_t length = 1; length <= rest.size(); ++length) {
            const std::string start = rest.substr(0, length);
            const bool isNumber = std::ranges::all_of(start, [](char each) { return each >= '0' && each <= '9'; });
            if (Pieces.contains(start) && Fits(rest.substr(length), false, true)) return true;
            if (!afterName && (isNumber || Names.contains(start)) && Fits(rest.substr(length), true, hasPiece))
                return true;
        }
        return false;
    }
};

}  // namespace

bool IsTold(const std::string& key) {
    // Built at the first call, when the expressions above are ready, and kept for the later ones.
    static const Words words;
    return words.Whole.contains(key) || words.Fits(key, false, false);
}
