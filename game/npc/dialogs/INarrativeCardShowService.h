#pragma once
#include "engine/core/Life.h"

#include <string>

namespace npc {

// Shows the card that opens a chapter.
struct INarrativeCardShowService {
    virtual ~INarrativeCardShowService() = default;
    virtual void Show(const std::string& chapter, const std::string& chapterName, engine::Callback<> onComplete) = 0;
};

}  // namespace npc
