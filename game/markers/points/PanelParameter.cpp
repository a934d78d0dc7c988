#include "game/markers/points/PanelParameter.h"

#include <algorithm>

namespace markers {

PanelParameter::PanelParameter(const std::vector<std::string>& texts)
    : Title(ValueOf(texts, "titleLocalization:")),
      Description(ValueOf(texts, "descriptionLocalization:")),
      Icon(ValueOf(texts, "icon:")),
      ToolIcon(ValueOf(texts, "toolIcon:")),
      PrefabName(ValueOf(texts, "prefab:")),
      LookTarget(ValueOf(texts, "lookTarget:")),
      Recipe(ValueOf(texts, "recipe:")),
      Location(ValueOf(texts, "location: ")) {}

std::string PanelParameter::ValueOf(const std::vector<std::string>& texts, std::string_view key) {
    const auto text = std::ranges::find_if(texts, [&](const std::string& each) { return each.starts_with(key); });
    const std::size_t blank = text == texts.end() ? std::string::npos : text->find(' ');
    if (blank == std::string::npos) return "";
    return text->substr(blank + 1, text->find(' ', blank + 1) - blank - 1);
}

}  // namespace markers
