#pragma once
#include "engine/core/OrderedMap.h"
#include "engine/scene/Component.h"
#include "game/stations/windows/StationLevelType.h"

#include <string>
#include <vector>

namespace engine {
class Text;
}
namespace framework {
class LocalizationManager;
}
namespace ui {
class UISimpleButton;
}

namespace stations {

class StationRecipeView;
struct StationRecipe;

// One look of a level's heading.
class StationLevelBarBlock final : public engine::Component {
public:
    FIELDS(Type, _levelName, _upgradeButton)
    StationLevelType Type = StationLevelType::Open;
    void SetName(const std::string& text);
    void Listen(engine::Callback<> action);

private:
    engine::Ref<engine::Text> _levelName;
    engine::Ref<ui::UISimpleButton> _upgradeButton;  // maybe none
};

// A level in a list: its heading, and below it what it brings.
class StationLevelBarView final : public engine::Component {
public:
    void Inject(framework::LocalizationManager& localization) { _localization = &localization; }
    void SetType(StationLevelType type);
    void SetLevel(int level);
    void Listen(engine::Callback<> action);  // pressed: he wants this level
    // Shows the recipes of this level, and returns their views.
    std::vector<StationRecipeView*> SetRecipes(int level,
                                               const engine::OrderedMap<std::string, StationLevelType>& types,
                                               const std::vector<const StationRecipe*>& recipes);
    static void SetIntractive(StationRecipeView& view);  // guides may point at it

private:
    std::vector<StationLevelBarBlock*> Blocks() const;
    framework::LocalizationManager* _localization = nullptr;
};

}  // namespace stations
