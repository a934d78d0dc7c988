#pragma once
#include "engine/core/Life.h"
#include "engine/scene/Component.h"

#include <string>

namespace ads {

// Hears the advert module of the phone's own side, which calls it by name.
class AdSDKListener final : public engine::Component {
public:
    engine::Callback<const std::string&> OnVideoStateChange, OnInterstitalStateChange;
    void VIDEO(const std::string& state) { OnVideoStateChange(state); }
    void INTERSTITIAL(const std::string& state) { OnInterstitalStateChange(state); }
    void Describe(engine::Fields&) {}
    OPERATIONS(VIDEO, INTERSTITIAL)

private:
    void Awake() override;  // there is one for the whole program
};

}  // namespace ads
