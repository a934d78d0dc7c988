#include "game/ads/privacy/ConsentProxy.h"

#include "engine/container/Service.h"
#include "game/ads/privacy/IConsentManager.h"

namespace ads {

void ConsentProxy::ExecuteAll(engine::Callback<bool> callback) {
    _consentManager.Update({this, [this, callback = std::move(callback)](bool updated) {
                                updated ? LoadAndShow(callback) : callback(false);
                            }});
}
void ConsentProxy::LoadAndShow(engine::Callback<bool> callback) {
    _consentManager.Load({this, [this, callback = std::move(callback)](bool loaded) {
                              loaded ? _consentManager.Show(callback) : callback(false);
                          }});
}

}  // namespace ads

SERVICE(ads::ConsentProxy)
