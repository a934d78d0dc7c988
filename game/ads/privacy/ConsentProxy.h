#pragma once
#include "engine/container/Container.h"

namespace engine {
class Consent;
}

namespace ads {

// Asks the player, where the law wants it, whether adverts may use personal data.
class ConsentProxy final : public engine::Implements<> {
public:
    explicit ConsentProxy(engine::Consent& consent) : _consent(consent) {}
    void ExecuteAll(engine::Callback<bool> callback);

private:
    engine::Consent& _consent;
};

}  // namespace ads
