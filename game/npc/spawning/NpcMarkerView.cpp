#include "game/npc/spawning/NpcMarkerView.h"

#include "engine/core/Text.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/npc/dialogs/RunningTextView.h"
#include "game/quests/points/ShowFlash.h"
#include "game/ui/support/UISupport.h"
#include "game/world/objects/PersistentSize.h"

#include <algorithm>
#include <cmath>

namespace npc {

void NpcMarkerQuestIcon::SetActive(bool isActive) {
    Object().SetActive(isActive);
    _showFlash->SetScaling(isActive, _outlineAnimationScale);
}
void NpcMarkerQuestIcon::SetDistance(float metres) {
    constexpr float near = 10;  // from where nobody needs to be told
    const float scale = _persistentSize->GetScale(metres);
    GetTransform().SetLocalScale({scale, scale, scale});
    const float whole = std::nearbyint(metres);
    _distanceText->SetEnabled(whole > near);
    if (whole > near) _distanceText->SetText(engine::Format("{0}m", static_cast<int>(whole)));
}

void NpcMarkerView::Show(bool isShow) {
    if (std::exchange(_isShown, isShow) == isShow) return;
    if (isShow) Object().SetActive(true);
    _showSequence.Kill();
    _showSequence = ui::UISupport::DoAlpha(*_canvasGroup, isShow ? 1 : 0, _hideAnimationTime);
    if (!isShow) _showSequence.OnEnd(this, [this] { Object().SetActive(false); });
}
void NpcMarkerView::TemporarilyShow(bool isShow) { _canvasGroup->Object().SetActive(isShow); }

void NpcMarkerView::SetIcon(const std::string& iconName) { ui::UISupport::SetSprite(_regularIcon.Get(), iconName); }
void NpcMarkerView::ShowQuestIcon(bool isShow) {
    if (isShow == IsQuestIconShowed()) return;
    _regularIcon->Object().SetActive(!isShow);
    _questIcon->SetActive(isShow);
}
bool NpcMarkerView::IsQuestIconShowed() const { return _questIcon->Object().Active(); }

void NpcMarkerView::SetText(const std::string& npcName, const std::string& description) {
    _npcName = npcName;
    _description = description;
    if (std::exchange(_isTextShown, false)) ShowText(true);
}
void NpcMarkerView::ShowText(bool isShow) {
    if (std::exchange(_isTextShown, isShow) == isShow) return;
    _descriptionText->Clear();
    if (!isShow) return _nameText->Clear();
    _nameText->Set(_npcName, {this, [this] { _descriptionText->Set(_description); }});
}

void NpcMarkerView::Look(engine::Vector3 from) {
    const engine::Vector3 position = GetTransform().Position();
    GetTransform().LookAt({from.x, position.y, from.z});
    const float distance = engine::Distance(from, position);
    constexpr float asDrawn = 5, least = 0.25f, most = 2.4f;  // neither fills the view nor gets lost
    const float scale = std::clamp(distance / asDrawn, least, most);
    GetTransform().SetLocalScale({scale, scale, scale});
    ShowText(distance * distance < _textVisibleDistance);
    if (IsQuestIconShowed()) _questIcon->SetDistance(distance);
}
void NpcMarkerView::SetBefore(bool on) { _canvasGroup->Get<engine::Canvas>()->SetBefore(on); }

}  // namespace npc

COMPONENT(npc::NpcMarkerQuestIcon)
COMPONENT(npc::NpcMarkerView)
