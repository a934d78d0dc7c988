#pragma once
// The full-screen surfaces of a scene, from back to front: controls, windows, dialogs, perspective; the last one holds
// parked windows and is off. Views are made under the layer that their binding names.

#include "engine/scene/Component.h"
#include "engine/scene/SceneObject.h"

#include <vector>

namespace engine {
class Canvas;
class HitTester;
}  // namespace engine

namespace ui {

class UiLayer : public engine::Component {
public:
    float Width() const;
    float Height() const;
    float Scale() const;
    engine::Vector3 Position() const;
    engine::Canvas& Canvas() const;
    engine::HitTester& GraphicRaycaster() const;
    void SetVisible(bool visible);  // out of sight, it hears no touch either
    bool IsVisible() const;
};

class UIHudController final : public UiLayer {};
class UIHudDialogs final : public UiLayer {};
class UIHudPerspective final : public UiLayer {};
class UiHudInvisible final : public UiLayer {};

class UIHudInterface final : public UiLayer {
public:
    // Who was shown last has the back key.
    void Shown(const engine::Component& view);
    void Hidden(const engine::Component& view);
    bool IsOnTop(const engine::Component& view) const { return Top() == &view; }
    // For a moment nothing hears a tap on the spot of the top window's X: he may still be on his way to it.
    void RestX() const;

private:
    const engine::Component* Top() const;
    std::vector<engine::Ref<const engine::Component>> _shown;
};

}  // namespace ui
