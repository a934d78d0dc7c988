#include "game/ads/privacy/ConsentProxy.h"

#include "engine/container/Service.h"
#include "engine/device/Consent.h"

namespace ads {

void ConsentProxy::ExecuteAll(engine::Callback<bool> callback) {
    _consent.Update({this, [this, callback](bool updated) {
                         if (!updated) return callback(false);
                         _consent.Load({this, [this, callback](bool loaded) {
                                            if (!loaded) return callback(false);
                                            _consent.Show(callback);
                                        }});
                     }});
}

}  // namespace ads

STAND_IN(ads::ConsentProxy)
