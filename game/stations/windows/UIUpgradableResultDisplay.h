#pragma once
#include "engine/scene/Component.h"

#include <string>
#include <vector>

namespace engine {
class Text;
}
namespace framework {
class LocalizationManager;
}
namespace items {
class EffectInfoView;
class StackContainer;
class UIUpgradableResultSlot;
}  // namespace items
namespace player {
struct WindowView;
}
namespace ui {
class UISelectorButton;
}

namespace stations {

struct StationRecipe;

// A recipe that is chosen: what it takes, of that what the player has, what it makes, how long, and the button.
class UIUpgradableResultDisplay final : public engine::Component {
public:
    void Inject(framework::LocalizationManager& localization) { _localization = &localization; }
    FIELDS(_name, _inputForTwo, _inputForFour, _output, _duration, _cook, _effectContent, _effectViews)
    void Listen(engine::Callback<> onCook);
    void Unlisten();
    void SetRecipe(const StationRecipe& recipe, const items::StackContainer& container,
                   const std::vector<player::WindowView>& effects);
    void SetTimer(const std::string& text);
    void ShowTimer(bool show);

private:
    framework::LocalizationManager* _localization = nullptr;
    engine::Ref<engine::Text> _name;
    using Slots = std::vector<engine::Ref<items::UIUpgradableResultSlot>>;
    Slots _inputForTwo, _inputForFour;  // the one or the other, by how many there are
    engine::Ref<items::UIUpgradableResultSlot> _output;
    engine::Ref<engine::Text> _duration;
    engine::Ref<ui::UISelectorButton> _cook;
    engine::Ref<engine::SceneObject> _effectContent;
    std::vector<engine::Ref<items::EffectInfoView>> _effectViews;
};

}  // namespace stations
