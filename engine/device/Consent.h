#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Life.h"

namespace engine {

ENUM(ConsentStatus, Unknown, NotRequired, Required, Obtained)

// Asks the player whether adverts may use personal data. Each answer is whether the step went well.
class Consent : public Trackable {
public:
    virtual ~Consent() = default;
    virtual void Update(Callback<bool> answered) = 0;
    virtual void Load(Callback<bool> answered) = 0;
    virtual void Show(Callback<bool> answered) = 0;
    virtual bool IsAvailable() const = 0;  // there is a form to show
    virtual ConsentStatus Status() const = 0;
    virtual void Reset() = 0;
};

}  // namespace engine
