/*
 * Reads a creature's extra settings from pairs of key and text. Numbers are parsed from that same
 * text, so only HasKey tells a missing key from one stored with an empty value.
 */
#include "game/creatures/table/EnemyModel.h"

#include "engine/core/Find.h"
#include "engine/core/Text.h"

namespace creatures {

bool AdditionalEnemyData::HasKey(const std::string& key) const { return engine::FindBy(Data, &StringEntry::Key, key); }
std::string AdditionalEnemyData::GetAddStringValue(const std::string& key) const {
    const StringEntry* found = engine::FindBy(Data, &StringEntry::Key, key);
    return found ? found->Value : "";
}
float AdditionalEnemyData::GetAddFloatValue(const std::string& key) const {
    double value = 0;
    engine::ParseLenient(GetAddStringValue(key), value);
    return static_cast<float>(value);
}

}  // namespace creatures
