#pragma once
#include "engine/core/Life.h"
#include "engine/scene/Component.h"
#include "engine/time/Routine.h"

#include <deque>

namespace engine {
class Text;
}

namespace player {

// What the player gains, one label after the other. Each hides itself when its animation ends.
class UIExpiriencePanel final : public engine::Component {
public:
    FIELDS(_objects)
    void Show(const std::string& text);  // nothing while it is hidden
    void Listen();                       // goes on with what still waits
    void Unlisten();

private:
    void Begin();
    engine::Routine ShowAll();
    std::vector<engine::Ref<engine::Text>> _objects;
    std::deque<std::string> _list;
    engine::Handle _routine;
};

}  // namespace player
