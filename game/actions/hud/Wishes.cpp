#include "game/actions/hud/Wishes.h"

namespace actions {

void Wishes::Add(Control control, Deed deed, double until) {
    Forget(control);
    _waiting.push_back({control, std::move(deed), until});
}
void Wishes::Forget(Control control) {
    std::erase_if(_waiting, [control](const Wish& each) { return each.From == control; });
}

// What can't be done yet goes once round. A deed may end all others: it has opened a window.
void Wishes::Fulfil(double now) {
    for (std::size_t left = _waiting.size(); left > 0 && !_waiting.empty(); --left) {
        Wish wish = std::move(_waiting.front());
        _waiting.pop_front();
        if (!wish.Do() && now < wish.Until) _waiting.push_back(std::move(wish));
    }
}

}  // namespace actions
