#pragma once
#include "engine/container/Container.h"
#include "engine/time/Value.h"

namespace loot {

class Container;

// How a locked container is opened: by key, dublons or videos.
class CloseDropPopupManager final : public engine::Implements<> {
public:
    const engine::Stream<Container&>& OnOpenCommand() const { return _onOpenCommand; }

private:
    engine::Stream<Container&> _onOpenCommand;
};

}  // namespace loot
