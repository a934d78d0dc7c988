/*
 * Opens the whole extension for a time and later returns it to its former size. The former size is
 * saved with the active flag, so the state outlasts a session, and both methods do nothing when it
 * is already as they would make it.
 */
#include "game/items/backpack/TempExtendBackpackManager.h"

#include "engine/container/Service.h"
#include "game/items/backpack/ExtendableBackpackSettings.h"
#include "game/items/backpack/PlayerBackpacksManager.h"

namespace items {

void TempExtendBackpackManager::ExtendToMax() {
    // A second call would store the maximum as the size to return to.
    if (IsActive()) return;
    *_extension = {true, _playerBackpacks.SizeExtend()};
    _playerBackpacks.SetExtendTo(_settings.ExtendStorageMaxSize);
    _extension.Save();
}
void TempExtendBackpackManager::ExtendToLast() {
    if (!IsActive()) return;
    _extension->Active = false;
    // Mailing comes before the cells close. With a former size of 4 and a length of 12, cells 4 to
    // 11 are sent.
    if (IStorage* storage = _playerBackpacks.Extend())
        for (int i = _extension->LastSize; i < storage->Length(); ++i)
            _mail.Send(storage->At(i), "BackpackExtendCancelSubscription");
    _playerBackpacks.SetExtendTo(_extension->LastSize);
    _extension.Save();
}

}  // namespace items

SERVICE(items::TempExtendBackpackManager)
