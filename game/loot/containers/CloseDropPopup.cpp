#include "game/loot/containers/CloseDropPopup.h"

#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/render/Sprite.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "game/framework/localization/Localization.h"
#include "game/items/cells/UISimpleCell.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace loot {

void CloseDropPopup::SetItems(const std::vector<const items::Item*>& items) {
    for (std::size_t i = 0; i < _slots.size(); ++i) {
        const bool on = i < items.size() && items[i];
        _slots[i]->Object().SetActive(on);
        if (on) _slots[i]->Set(*items[i], 1);
    }
}
void CloseDropPopup::SetIcon(const std::string& sprite) {
    if (sprite.empty())
        _icon->SetSprite(_defaultIcon);
    else
        ui::UISupport::SetSprite(_icon.Get(), sprite);
}
void CloseDropPopup::SetCosts(int dublons, int keys, int heldKeys, int videos) {
    _dublonCost->SetText(std::to_string(dublons));
    _keysCost->SetText(engine::Format("{0}/{1}", heldKeys, keys));
    _dublonButton->Object().SetActive(dublons);
    _lockpickButton->Object().SetActive(keys);
    SetVideoCost(0, videos);
    _freeButton->Object().SetActive(!dublons && !keys && !videos);
}
void CloseDropPopup::SetVideoCost(int seen, int all) {
    _videoCost->SetText(engine::Format(_localization->Get("WatchVideo", "Count"), seen, all));
    _videoButton->Object().SetActive(seen < all);
}

void CloseDropPopup::Listen(engine::Callback<> key, engine::Callback<> video, engine::Callback<> free,
                            engine::Callback<> dublon, engine::Callback<> close) {
    _lockpickButton->Listen(std::move(key));
    _videoButton->Listen(std::move(video));
    _freeButton->Listen(std::move(free));
    _dublonButton->Listen(std::move(dublon));
    _closeButton->Listen(close);
    ListenClose(std::move(close));
}
void CloseDropPopup::Unlisten() {
    for (const auto& each : {_lockpickButton, _videoButton, _freeButton, _dublonButton, _closeButton}) each->Unlisten();
}

}  // namespace loot

COMPONENT(loot::CloseDropPopup)
