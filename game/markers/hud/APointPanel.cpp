#include "game/markers/hud/APointPanel.h"

#include "engine/gui/Image.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/time/Clock.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/framework/localization/TextLocalization.h"
#include "game/markers/points/InteractivePointComponent.h"
#include "game/markers/points/InteractivePointsState.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace markers {

static void Write(framework::TextLocalization* label, const std::string& id) {
    if (!label) return;
    label->Object().SetActive(!id.empty());
    if (!id.empty()) label->Set(id);
}

const PanelParameter& APointPanel::Parameter() const { return _point->Point().PanelParameter; }

void APointPanel::Set(InteractivePointComponent& point) {
    _point = &point;
    SaysSomethingNew();
    const PanelParameter& texts = Parameter();
    Write(_title.Get(), texts.Title);
    Write(_description.Get(), texts.Description);
    if (_line) _line->SetActive(!texts.Title.empty() && !texts.Description.empty());
    ui::UISupport::SetSprite(_icon.Get(), texts.Icon);
    ui::UISupport::SetSprite(_toolIcon.Get(), texts.ToolIcon);
    for (const auto& button : _buttons) button->Listen(this, &APointPanel::OnPress);
    Refresh();
}

void APointPanel::SaysSomethingNew() { _unreadFrom = GetWorld().GetClock().Real(); }
void APointPanel::Push() { _buttons.front()->Animate(), _buttons.front()->ForcedClick(); }
void APointPanel::OnPress() {
    if (!_point || !_point->Running() || GetWorld().GetClock().Real() < _unreadFrom + SecondsToRead()) return;
    const std::string uid = _point->Uid();
    if (Press(*_point)) _analytics->SendInteractivePointMainButtonClick(uid);
}

}  // namespace markers
