#pragma once
// The look of a section of an old raft before it was placed. Nothing in the game makes one.

#include "engine/container/Container.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Component.h"

#include <map>
#include <memory>
#include <string>

namespace engine {
class Material;
}

namespace building {

// Tells whether the preview touches what stands there.
class BuilderPreviewCollider final : public engine::Component, public engine::ITouch {
public:
    FIELDS()
    bool IsCollide() const { return _touched > 0; }

private:
    void OnEnter(engine::Collider& other) override;
    void OnLeave(engine::Collider& other) override;
    int _touched = 0;
};

// Keeps a preview for each kind of piece.
class PreviewFactory final : public engine::Implements<> {
public:
    explicit PreviewFactory(engine::Container& container, engine::World& world)
        : _container(container), _world(world) {}
    BuilderPreviewCollider* Get(const std::string& construction);  // none for an unknown piece

private:
    engine::Container& _container;
    engine::World& _world;
    std::map<std::string, engine::Ref<BuilderPreviewCollider>> _previews;
};

class BuilderPreview final : public engine::Implements<> {
public:
    using Material = std::shared_ptr<engine::Material>;
    BuilderPreview(PreviewFactory& factory, Material right, Material wrong)
        : _factory(factory), _right(std::move(right)), _wrong(std::move(wrong)) {}
    void Show(const std::string& construction, engine::Vector3 position);
    void Hide();
    bool IsRight() const { return _shown && !_shown->IsCollide(); }

private:
    PreviewFactory& _factory;
    Material _right, _wrong;
    engine::Ref<BuilderPreviewCollider> _shown;
};

}  // namespace building
