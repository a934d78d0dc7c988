#include "game/ads/privacy/ConsentManagers.h"

#include "engine/container/Service.h"
#include "engine/storage/KeyValueStore.h"

namespace ads {

void DeviceConsentManager::Show(Answer answered) {
    if (GetStatus() == engine::ConsentStatus::Obtained) return answered(true);
    _consent.Show(std::move(answered));
}

void EditorConsentManager::Update(Answer answered) {
    _alreadyShown = _store.Get(SAVE_KEY, "0") != "0";
    answered(true);
}
void EditorConsentManager::Show(Answer answered) {
    if (_alreadyShown) return answered(true);
    _consent.Show({this, [this, answered](bool agreed) {
                       if (agreed) _store.Set(SAVE_KEY, "1");
                       answered(agreed);
                   }});
}
void EditorConsentManager::Reset() { _store.Delete(SAVE_KEY); }

}  // namespace ads

SERVICE(ads::DeviceConsentManager)
