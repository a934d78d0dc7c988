#pragma once
#include "game/ui/windows/Panels.h"

#include <vector>

namespace engine {
class Image;
class Text;
}  // namespace engine
namespace framework {
struct IDataService;
}

namespace world {

class Sun;

// A panel that counts the days and shows how far the present one has gone. Nobody attaches it.
class DaysView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _count, _phases)
    void SetCount(int days) const;
    void SetPhase(float state) const;  // as Sun::State tells it

private:
    engine::Ref<engine::Text> _count;
    std::vector<engine::Ref<engine::Image>> _phases;  // a column that slides by
};

class DaysManager final : public engine::Extends<ui::PanelManager<DaysView>, engine::ITickable> {
public:
    static constexpr const char* SAVE_KEY = "days.in.game";
    DaysManager(DaysView* view, Sun& sun, framework::IDataService& store) : Extends(view), _sun(sun), _store(store) {}
    std::string Uid() const override { return "Days"; }
    void Listen() override { _view->SetCount(Days()); }
    void Tick() override;

private:
    int Days() const;
    Sun& _sun;
    framework::IDataService& _store;
    float _state = 0;
};

}  // namespace world
