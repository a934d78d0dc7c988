/*
 * Fires signals to raise and drop an element's bubble, changing the visible flag first so that
 * listeners see the new state; a signal that wasn't injected is skipped.
 */
#include "game/items/bubbles/BaseObjectDescription.h"

namespace items {

void BaseObjectDescription::Show() {
    if (!_onClick) return;
    _isVisible = true;
    _onClick->Fire(*this);
}
void BaseObjectDescription::Dispose() {
    _isVisible = false;
    if (_onHide) _onHide->Fire(*this);
}

}  // namespace items
