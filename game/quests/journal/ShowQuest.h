#pragma once
#include "engine/container/Container.h"

#include <string>

namespace app {
struct ExtraSettings;
}
namespace chains {
class InteractableView;
}
namespace craft {
class RecipesState;
}
namespace engine {
class Later;
}
namespace items {
class Items;
}
namespace ui {
class WindowsController;
}

namespace quests {

struct FullInfoQuest;

struct ShowQuestNeeds {
    using FromContainer = void;
    ui::WindowsController& _windows;
    items::Items& _items;
    craft::RecipesState& _recipes;
    chains::InteractableView* _highlights;
    app::ExtraSettings& _settings;
    engine::Later& _later;
};

// Tells how to get what a quest asks for.
class ShowQuest final : public engine::Implements<>, ShowQuestNeeds {
public:
    explicit ShowQuest(ShowQuestNeeds needs) : ShowQuestNeeds(needs) {}
    bool IsButtonShowForQuest(const FullInfoQuest& quest) const;  // there is something to show
    void OnShow(const FullInfoQuest& quest);

private:
    void ShowRecipe(const std::string& item);
    void Flash(const std::string& element);
    engine::Handle _flashing;
};

}  // namespace quests
