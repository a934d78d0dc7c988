#include "game/quests/sequences/ZarrowPrizeSequenceView.h"

#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/utilities/TimeUtil.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace quests {

void SequenceDayView::Enable(bool on) { _enabled->Object().SetActive(on); }
void SequenceDayView::SetPercent(float share) { _enabled->SetFillAmount(share); }

void ZarrowPrizeSequenceView::SetState(bool isDays, bool isButton, bool isTimer) {
    for (auto& day : _days) day->Object().SetActive(isDays);
    _daysText->Object().SetActive(isDays);
    _description->SetActive(isDays);
    _takeButton->Object().SetActive(isButton);
    _prizeIcon->Object().SetActive(!isTimer);
    _timer->Object().SetActive(isTimer);
}
void ZarrowPrizeSequenceView::SetPrizeIcon(const std::string& name) {
    ui::UISupport::SetSprite(_prizeIcon.Get(), name);
}
void ZarrowPrizeSequenceView::SetTimer(std::int64_t ticks) {
    _timer->SetText(framework::TimeUtil::GetHMSOfTicks(ticks));
}
void ZarrowPrizeSequenceView::Listen(engine::Callback<> onTake) { _takeButton->Listen(std::move(onTake)); }

void ZarrowPrizeSequenceView::SetDays(int current, int max) {
    DaysFill(current, max);
    _daysText->SetText(engine::ToText(current) + "/" + engine::ToText(max));
}
void ZarrowPrizeSequenceView::DaysFill(int current, int max) {
    for (int i = 0; i < std::ssize(_days); ++i) {
        _days[i]->Object().SetActive(i < max);
        _days[i]->Enable(i < current);
    }
}
void AdvancedZarrowPrizeSequenceView::DaysFill(int current, int max) {
    const float filled = float(current) / float(max) * float(_days.size());
    const int full = engine::RoundToInt(filled);
    for (int i = 0; i < std::ssize(_days); ++i) {
        _days[i]->Object().SetActive(true);
        _days[i]->SetPercent(i < full ? 1 : filled - float(i));
    }
}

}  // namespace quests

COMPONENT(quests::SequenceDayView)
COMPONENT(quests::ZarrowPrizeSequenceView)
COMPONENT(quests::AdvancedZarrowPrizeSequenceView)
