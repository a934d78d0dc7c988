#pragma once
#include "engine/container/Container.h"
#include "engine/device/Consent.h"
#include "game/ads/privacy/IConsentManager.h"

namespace engine {
class KeyValueStore;
}

namespace ads {

// Asks through the device's service. A player who has agreed once sees no form again.
class DeviceConsentManager : public engine::Implements<IConsentManager> {
public:
    explicit DeviceConsentManager(engine::Consent& consent) : _consent(consent) {}
    void Update(Answer answered) override { _consent.Update(std::move(answered)); }
    void Load(Answer answered) override { _consent.Load(std::move(answered)); }
    void Show(Answer answered) override;
    bool IsAvailable() const override { return _consent.IsAvailable(); }
    void Reset() override { _consent.Reset(); }
    engine::ConsentStatus GetStatus() const override { return _consent.Status(); }

protected:
    engine::Consent& _consent;
};

// For whoever tries the form without a real consent service: the form shows once, whatever the service says.
class EditorConsentManager final : public DeviceConsentManager {
public:
    static constexpr const char* SAVE_KEY = "context.shown";
    EditorConsentManager(engine::Consent& consent, engine::KeyValueStore& store)
        : DeviceConsentManager(consent), _store(store) {}
    void Update(Answer answered) override;
    void Show(Answer answered) override;
    void Reset() override;
    engine::ConsentStatus GetStatus() const override { return engine::ConsentStatus::Obtained; }

private:
    engine::KeyValueStore& _store;
    bool _alreadyShown = false;
};

class MockConsentManager final : public IConsentManager {
public:
    struct MockInitData {
        bool UpdateResult = true, LoadResult = true, ShowResult = true;
    };
    explicit MockConsentManager(MockInitData initData) : _initData(initData) {}
    void Update(Answer answered) override { answered(_initData.UpdateResult); }
    void Load(Answer answered) override { answered(_initData.LoadResult); }
    void Show(Answer answered) override { answered(_initData.ShowResult); }
    bool IsAvailable() const override { return true; }
    void Reset() override {}
    engine::ConsentStatus GetStatus() const override { return engine::ConsentStatus::Obtained; }

private:
    const MockInitData _initData;
};

}  // namespace ads
