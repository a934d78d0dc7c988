#include "game/actions/hud/Wishes.h"

#include "engine/container/Service.h"
#include "engine/time/Clock.h"

#include <utility>

namespace actions {

void Wishes::Add(Control control, Deed deed, double seconds) {
    At(control) = {std::move(deed), _clock.Game() + seconds};
}

void Wishes::Fulfil() {
    for (Wish& each : _waiting) {
        if (&each == &At(Control::Hand) && At(Control::QuickSlot).Do) continue;  // he strikes with what comes first
        Wish wish = std::exchange(each, {});  // a deed may end all others: it has opened a window
        if (wish.Do && _clock.Game() < wish.Until && !wish.Do()) each = std::move(wish);
    }
}

}  // namespace actions

SERVICE(actions::Wishes)
