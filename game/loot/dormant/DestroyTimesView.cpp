#include "game/loot/dormant/DestroyTimesView.h"

#include "engine/render/Text3D.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "game/framework/utilities/TimeUtil.h"

namespace loot {

void DestroyTimeView::SetTime(const std::string& text) const { _label->SetText(text); }

void DestroyTimesView::SetPoint(const std::string& island, engine::Vector3 position, int secondsRemaining) {
    engine::Ref<DestroyTimeView>& label = _labels[island];
    if (secondsRemaining <= 0) {
        if (label) label->Object().Destroy();
        _labels.erase(island);
        return;
    }
    if (!label) label = &engine::Instantiate(*_prefab, {.Parent = &Object(), .Position = position});
    label->SetTime(framework::TimeUtil::GetHMS(secondsRemaining));
}

}  // namespace loot

COMPONENT(loot::DestroyTimeView)
COMPONENT(loot::DestroyTimesView)
