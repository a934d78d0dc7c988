#pragma once
#include "engine/container/Requests.h"
#include "engine/core/Life.h"

namespace engine {
class Later;
}

namespace items {

class BaseDescription;
class BaseObjectDescription;
enum class ObjectDescriptionType;
struct DescriptionClick;
struct DescriptionHide;

// Knows what to tell about one kind of element.
struct BaseDescriptionManager {
    virtual ~BaseDescriptionManager() = default;
    virtual ObjectDescriptionType Type() const = 0;
    virtual BaseDescription* Show(BaseObjectDescription& object) = 0;  // the filled bubble; none: nothing to tell
};

// Raises the bubble of whatever was tapped, one at a time. A kind that nobody knows shows nothing.
class DescriptionManager final : public engine::Implements<> {
public:
    DescriptionManager(engine::All<BaseDescriptionManager> managers, DescriptionClick& click, DescriptionHide& hide,
                       engine::Later& later);

private:
    void OnClick(BaseObjectDescription& object);
    void OnHide(BaseObjectDescription& object);
    const engine::All<BaseDescriptionManager> _managers;
    engine::Later& _later;
    engine::Ref<BaseDescription> _bubble;
    engine::Ref<BaseObjectDescription> _shown;
};

}  // namespace items
