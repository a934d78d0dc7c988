#pragma once
#include "engine/gui/Canvas.h"
#include "engine/gui/Graphic.h"
#include "engine/gui/Painter.h"
#include "engine/gui/Stacking.h"

namespace engine {

struct Drawn;

// What a canvas shows, as one list from back to front. Only what changed is painted again.
class CanvasPicture final {
public:
    CanvasPicture(World& world, Canvas& canvas) : _canvas(&canvas), _sheet(world) {}

    Canvas* GetCanvas() const { return _canvas; }
    void Read();                                                // the tree below the canvas has changed
    void Forget();                                              // all is to be painted again
    bool Paint(float pixelsInUnit, Vector2 middle, int order);  // true: again in the next frame
    std::vector<Drawn> GetDrawn() const;                        // lately, from back to front
    // The elements of one canvas under a point that catch touches, front to back; of all canvases here for none.
    void Find(Vector2 point, const Canvas* of, std::vector<SceneObject*>& found, bool first) const;

private:
    // What elements lie in: a canvas, a group, a mask.
    struct Scope {
        int above = -1;
        Part* part = nullptr;
        const Canvas* canvas = nullptr;
        float alpha = 1;
        int mask = -1;  // the nearest scope that clips
        Rect clip;
        Sheet::Stencil stencil;
        bool changed = true;
    };
    struct Element {
        Element(Graphic* graphic, Rectangle* rectangle, int scope)
            : graphic(graphic), rectangle(rectangle), scope(scope) {}
        Graphic* graphic;
        Rectangle* rectangle;
        int scope;
        unsigned version = 0;
        Matrix place;
        float alpha = -1, scale = 0;
        std::uint32_t first = 0, room = 0;  // its pieces in the sheet
        std::vector<Painter::Run> runs;
        Rect bounds, bundled;  // of its pieces now, and when they were last bundled
        Rect solid;            // where it hides all behind it
    };

    void Visit(SceneObject& object, int scope);
    int Open(int above, Part& part);
    void Measure(Scope& scope) const;
    Matrix PlaceOf(const Rectangle& rectangle) const;  // in the canvas's space
    bool ToLocal(const Rectangle& rectangle, Vector2 point, Vector2& local) const;
    bool Covers(const Scope& scope, Vector2 point) const;
    bool IsStale(Element& element) const;  // to be painted again; takes its new place
    void Draw(Element& element);           // with the painter
    void MakeRoom();
    void Bundle();  // what is drawn alike
    Rect Covered() const;

    Canvas* _canvas;
    Sheet _sheet;
    std::vector<Scope> _scopes;
    std::vector<Element> _elements;
    struct Fresh {  // painted anew
        std::size_t element, from, corners;
    };
    std::vector<Fresh> _fresh;
    bool _moved = true;       // pieces have to change places
    bool _regrouped = false;  // others than before are drawn alike
    Painter _painter;
    Stacking _stacking;
    std::vector<Sheet::Corner> _painted, _spare;
};

}  // namespace engine
