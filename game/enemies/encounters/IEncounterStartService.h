#pragma once
#include "engine/core/Life.h"

#include <string>

namespace enemies {

// A fight that the story asks for.
struct IEncounterStartService {
    virtual ~IEncounterStartService() = default;
    virtual std::string Uid() const = 0;
    virtual bool CanStart() const = 0;
    virtual void Start(engine::Callback<> onComplete) = 0;
    virtual void Stop() = 0;
};

}  // namespace enemies
