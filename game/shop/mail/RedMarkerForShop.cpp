#include "game/shop/mail/RedMarkerForShop.h"

#include "engine/container/Service.h"
#include "engine/time/Clock.h"
#include "game/shop/mail/MailManager.h"
#include "game/ui/windows/WindowsController.h"

namespace shop {

void RedMarkerForShop::Step() {
    if (!_waitTime || _clock.Real() < _nextCount) return;
    _nextCount = _clock.Real() + 1;
    if (_mailManager.CountOnlyNotShowed() && _windows.OpenWindows() < 2) NeedHint = !--_waitTime;
}

}  // namespace shop

SERVICE(shop::RedMarkerForShop)
