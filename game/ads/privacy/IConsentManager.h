#pragma once
#include "engine/core/Life.h"

namespace engine {
enum class ConsentStatus;
}

namespace ads {

// The steps in which the player is asked. Each answers whether it went well.
struct IConsentManager {
    using Answer = engine::Callback<bool>;
    virtual ~IConsentManager() = default;
    virtual void Update(Answer answered) = 0;
    virtual void Load(Answer answered) = 0;
    virtual void Show(Answer answered) = 0;
    virtual bool IsAvailable() const = 0;
    virtual void Reset() = 0;
    virtual engine::ConsentStatus GetStatus() const = 0;
};

}  // namespace ads
