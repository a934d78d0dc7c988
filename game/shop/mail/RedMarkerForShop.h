#pragma once
#include "game/framework/routines/Stepables.h"

namespace engine {
class Clock;
}
namespace ui {
class WindowsController;
}

namespace shop {

class MailManager;

struct RedMarkerForShopNeeds {
    using FromContainer = void;
    MailManager& _mailManager;
    ui::WindowsController& _windows;
    engine::Clock& _clock;
};

// Finds out when a hint about the mail is due: once in a run, after new mail has lain there for two minutes.
class RedMarkerForShop final : public engine::Implements<framework::IStepable>, RedMarkerForShopNeeds {
public:
    explicit RedMarkerForShop(RedMarkerForShopNeeds needs) : RedMarkerForShopNeeds(needs) {}
    bool IsPaused() const override { return false; }
    void Step() override;
    bool NeedHint = false;  // whoever has shown it clears it

private:
    double _nextCount = 1;
    int _waitTime = 121;  // seconds of unseen mail; 0: he has been told
};

}  // namespace shop
