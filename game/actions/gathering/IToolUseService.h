#pragma once

namespace items {
struct Cell;
}

namespace actions {

// A blow with a tool: what it works on is struck, though the player may look past it. What that brings and costs is
// decided here.
struct IToolUseService {
    virtual ~IToolUseService() = default;
    virtual bool Use(items::Cell& tool) = 0;  // the tool has worn; not if it met nothing, or he has no room
};

}  // namespace actions
