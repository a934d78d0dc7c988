#pragma once
#include "engine/scene/Component.h"

namespace engine {

// Base of all that the interface reads when it lays out and draws an element: images, texts, layouts, masks. A part is
// on its rectangle's list while it runs.
class Part : public Component {
public:
    enum class Role : char { Canvas, Group, Mask, Graphic, Decoration, Layout, Fitter, Aspect, Preference };
    Role GetRole() const { return _role; }
    Rectangle& Place() const;  // an object that had a plain transform gets a rectangle

protected:
    explicit Part(Role role) : _role(role) {}
    void OnEnable() override;
    void OnDisable() override;

    void Repaint();    // this element looks different
    void Rearrange();  // it asks for other room, or gives it differently
    void Reorder();    // all below it is sorted, clipped or faded differently

    template <class T, class P>
    void Set(T& field, const T& value, void (P::*then)()) {  // setting what is set already costs nothing
        if (field == value) return;
        field = value;
        (static_cast<P*>(this)->*then)();
    }

private:
    friend class Rectangle;
    virtual void OnResized() {}  // its rectangle has another size
    Role _role;
};

}  // namespace engine
