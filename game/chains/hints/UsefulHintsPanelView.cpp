#include "game/chains/hints/UsefulHintsPanelView.h"

#include "engine/core/Random.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Tween.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/PriceButtons.h"

namespace chains {

void UsefulHintsBaseBlock::Listen(const engine::Callback<>& onVideo, const engine::Callback<>& onDublon,
                                  const engine::Callback<>& onNormal) {
    if (_videoButton) _videoButton->Listen(onVideo);
    if (_dublonButton) _dublonButton->Listen(onDublon);
    if (_normalButton) _normalButton->Listen(onNormal);
}
void UsefulHintsBaseBlock::UnListen() {
    if (_videoButton) _videoButton->Unlisten();
    if (_dublonButton) _dublonButton->Unlisten();
    if (_normalButton) _normalButton->Unlisten();
}
void UsefulHintsBaseBlock::SetPrice(int dublons) {
    if (_dublonButton) _dublonButton->SetType(ui::ButtonWithCost::CostType::Dublon, dublons);
}
void UsefulHintsBaseBlock::SetNormal(bool has) {
    if (_normalButton) _normalButton->Object().SetActive(has);
}
void UsefulHintsBaseBlock::Show(bool visible) {
    Object().SetActive(visible);
    auto* group = Get<engine::Group>();
    if (!visible || !group) return;
    group->SetAlpha(0);
    GetWorld().Get<engine::Tweens>().Fade(*group, 1, 0.5f);
}

void UsefulHintsBlockWithRandomIcon::Show(bool visible) {
    if (visible && !_iconsName.empty()) ui::UISupport::SetSprite(_icon.Get(), _random->Pick(_iconsName));
    UsefulHintsBaseBlock::Show(visible);
}

void UsefulHintsPanelView::Listen(engine::Callback<> onVideo, engine::Callback<> onDublon,
                                  engine::Callback<> onNormal) {
    _onVideo = std::move(onVideo);
    _onDublon = std::move(onDublon);
    _onNormal = std::move(onNormal);
}
void UsefulHintsPanelView::Show(UsefulHintsType type, int price, bool hasNormal) {
    if (type != UsefulHintsType::None) GetTransform().SetLastSibling();
    for (auto* block : Object().GetAllBelow<UsefulHintsBaseBlock>(engine::Inactive::Include)) {
        if (type == UsefulHintsType::None)
            block->UnListen();
        else
            block->Listen(_onVideo, _onDublon, _onNormal);
        if (block->Type == type) block->SetPrice(price), block->SetNormal(hasNormal);
        block->Show(block->Type == type);
    }
}

}  // namespace chains

COMPONENT(chains::UsefulHintsBaseBlock)
COMPONENT(chains::UsefulHintsBlockWithRandomIcon)
COMPONENT(chains::UsefulHintsPanelView)
