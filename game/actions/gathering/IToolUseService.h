#pragma once

namespace items {
enum class ThingGroup;
}

namespace actions {

// A blow with a tool: what it works on is struck, wherever the player looks.
struct IToolUseService {
    virtual ~IToolUseService() = default;
    virtual bool Use(items::ThingGroup tool, int outputAmount) = 0;  // false: it met nothing, or he has no room
};

}  // namespace actions
