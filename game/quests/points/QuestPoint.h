#pragma once
#include "engine/scene/Component.h"

#include <string>

namespace quests {

// What the player can be led to.
class QuestPoint final : public engine::Component {
public:
    FIELDS(_uid)
    const std::string& Uid() const { return _uid; }
    void SetUid(std::string uid) { _uid = std::move(uid); }

private:
    std::string _uid;
};

}  // namespace quests
