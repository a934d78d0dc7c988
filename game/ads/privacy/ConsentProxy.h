#pragma once
#include "engine/container/Container.h"

namespace ads {

struct IConsentManager;

// Asks the player, where the law wants it, whether adverts may use personal data. What he answers stays with those who
// ask.
class ConsentProxy final : public engine::Implements<> {
public:
    explicit ConsentProxy(IConsentManager& consentManager) : _consentManager(consentManager) {}
    void ExecuteAll(engine::Callback<bool> callback);
    void LoadAndShow(engine::Callback<bool> callback);

private:
    IConsentManager& _consentManager;
};

}  // namespace ads
