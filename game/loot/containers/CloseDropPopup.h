#pragma once
#include "game/ui/windows/WindowPrefab.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {
class Image;
class Text;
struct Sprite;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace items {
class UISimpleCell;
struct Item;
}  // namespace items
namespace ui {
class UISimpleButton;
}

namespace loot {

class CloseDropPopup final : public ui::SlidingWindowPrefab {
public:
    void Inject(framework::LocalizationManager* localization) { _localization = localization; }
    FIELDS_AFTER(ui::SlidingWindowPrefab, _icon, _slots, _defaultIcon, _dublonCost, _keysCost, _videoCost, _closeButton,
                 _lockpickButton, _videoButton, _freeButton, _dublonButton)

    void SetItems(const std::vector<const items::Item*>& items);  // as many as there are slots
    void SetIcon(const std::string& sprite);
    // A way that costs nothing is hidden, unless all cost nothing.
    void SetCosts(int dublons, int keys, int heldKeys, int videos);
    void SetVideoCost(int seen, int all);
    void Listen(engine::Callback<> key, engine::Callback<> video, engine::Callback<> free, engine::Callback<> dublon,
                engine::Callback<> close);
    void Unlisten() override;

private:
    engine::Ref<engine::Image> _icon;
    std::vector<engine::Ref<items::UISimpleCell>> _slots;
    std::shared_ptr<engine::Sprite> _defaultIcon;
    engine::Ref<engine::Text> _dublonCost, _keysCost, _videoCost;
    engine::Ref<ui::UISimpleButton> _closeButton, _lockpickButton, _videoButton, _freeButton, _dublonButton;
    framework::LocalizationManager* _localization = nullptr;
};

}  // namespace loot
