#pragma once
// Shows one sequence: cells that fill, then a button for its prize, then a countdown.

#include "engine/scene/Component.h"

#include <cstdint>
#include <string>
#include <vector>

namespace engine {
class Image;
class SceneObject;
class Text;
}  // namespace engine
namespace ui {
class UISimpleButton;
}

namespace quests {

class SequenceDayView final : public engine::Component {
public:
    FIELDS(_enabled)
    void Enable(bool on);
    void SetPercent(float share);

private:
    engine::Ref<engine::Image> _enabled;
};

class ZarrowPrizeSequenceView : public engine::Component {
public:
    FIELDS(Uid, _days, _daysText, _timer, _takeButton, _prizeIcon, _description)
    std::string Uid;  // of the sequence

    void SetState(bool isDays, bool isButton, bool isTimer);
    void SetPrizeIcon(const std::string& name);
    void SetDays(int current, int max);
    void SetTimer(std::int64_t ticks);
    void Listen(engine::Callback<> onTake);

protected:
    virtual void DaysFill(int current, int max);  // a cell for each step
    std::vector<engine::Ref<SequenceDayView>> _days;

private:
    engine::Ref<engine::Text> _daysText, _timer;
    engine::Ref<ui::UISimpleButton> _takeButton;
    engine::Ref<engine::Image> _prizeIcon;
    engine::Ref<engine::SceneObject> _description;
};

// A sequence of any length, shown by as many cells as the template has.
class AdvancedZarrowPrizeSequenceView final : public ZarrowPrizeSequenceView {
public:
    FIELDS_AFTER(ZarrowPrizeSequenceView)

private:
    void DaysFill(int current, int max) override;
};

}  // namespace quests
