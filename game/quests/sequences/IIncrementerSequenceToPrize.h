#pragma once
#include "engine/core/Life.h"

#include <string>

namespace quests {

// Whoever binds one moves sequences on: those for a kind of quest by its name ("Daily"), others by their uid.
struct IIncrementerSequenceToPrize {
    virtual ~IIncrementerSequenceToPrize() = default;
    virtual void ListenOnInc(engine::Callback<std::string /*type*/, int /*quantity*/> onInc) = 0;  // one listener
};

}  // namespace quests
