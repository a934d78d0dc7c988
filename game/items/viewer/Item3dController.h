#pragma once
#include "engine/container/Container.h"
#include "engine/scene/Transform.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {
class Camera;
class Texture;
}  // namespace engine

namespace items {

class Item3dView final : public engine::Component {
public:
    FIELDS(_uid, _rotationScale, _itemPivot)
    const std::string& Uid() const { return _uid; }
    void SetAngle(float angle);

private:
    std::string _uid;
    float _rotationScale = 25;  // degrees for one unit of a swipe
    engine::Ref<engine::Transform> _itemPivot;
};

// Things in a row, far from every scene, before a camera of their own.
class Items3dView final : public engine::Component {
public:
    FIELDS(_items, _container, _camera)
    const std::vector<engine::Ref<Item3dView>>& Items() const { return _items; }
    engine::Transform& Container() const { return *_container; }
    void SetTexture(std::shared_ptr<engine::Texture> texture);

private:
    std::vector<engine::Ref<Item3dView>> _items;
    engine::Ref<engine::Transform> _container;
    engine::Ref<engine::Camera> _camera;
};

// Moves the row, whose ends meet: there is always a next one.
class Item3dController final : public engine::Implements<engine::IInitializable, engine::IDisposable> {
public:
    using OnSwitched = engine::Callback<Item3dView&>;
    explicit Item3dController(Items3dView& views) : _item3dViews(views) {}
    void Initialize() override;
    void Dispose() override;

    void NextItem(float switchTime, OnSwitched completed) { Step(1, switchTime, std::move(completed)); }
    void PreviousItem(float switchTime, OnSwitched completed) { Step(-1, switchTime, std::move(completed)); }
    void Rotate(float delta);
    Item3dView& CurrItem() const { return At(_currIdxShift); }
    const std::shared_ptr<engine::Texture>& RenderTexture() const { return _renderTexture; }

private:
    Item3dView& At(int shift) const;
    float WayToMiddle() const;
    void Step(int by, float switchTime, OnSwitched completed);

    Items3dView& _item3dViews;
    int _firstIdxShift = 0, _lastIdxShift = 0, _currIdxShift = 0;  // may leave the list on both sides
    float _angle = 0;
    bool _isMove = false;
    std::shared_ptr<engine::Texture> _renderTexture;
};

}  // namespace items
