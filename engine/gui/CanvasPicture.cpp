/*
 * Flattens the objects below a canvas into one list from back to front and keeps their corners in
 * a sheet of batches. Read rebuilds the list and the scopes after the tree has changed; Paint then
 * measures the scopes, draws stale elements into a side buffer and copies them into their rooms in
 * the sheet. Rooms and indices are worked out again only when sizes, looks or clips call for it.
 * Hit tests walk the same list from the front, with the lens and scale that the last Paint left in
 * the sheet.
 */
#include "engine/gui/CanvasPicture.h"

#include "engine/gui/Image.h"
#include "engine/gui/Interface.h"
#include "engine/gui/Rectangle.h"

#include <cstring>

namespace engine {
namespace {

constexpr float EyeOverHalfHeight = 1.7320508f;  // a lens of 60 degrees

// Rectangles that don't meet give a size of zero, not a negative one: 0 to 10 and 20 to 30 have
// low 20 and high 10, so the width is 0.
Rect Common(const Rect& a, const Rect& b) {
    const Vector2 low{std::max(a.x, b.x), std::max(a.y, b.y)};
    const Vector2 high{std::min(a.Max().x, b.Max().x), std::min(a.Max().y, b.Max().y)};
    return {low.x, low.y, std::max(0.f, high.x - low.x), std::max(0.f, high.y - low.y)};
}

bool Inside(const Rect& small, const Rect& large) {
    return small.x >= large.x && small.y >= large.y && small.Max().x <= large.Max().x && small.Max().y <= large.Max().y;
}

}  // namespace

// --- The list ---

int CanvasPicture::Open(int above, Part& part) {
    // A copy is filled before the push, since growing the vector would invalidate a reference into
    // it. It inherits canvas and mask from the scope above, and its index is always higher than
    // that one's, which Paint relies on when it measures in order.
    Scope scope = _scopes[above];
    scope.above = above, scope.part = &part;
    _scopes.push_back(std::move(scope));
    return static_cast<int>(_scopes.size()) - 1;
}

// Depth first, with an object's own graphics before those of its children, so that the list order
// is the painting order. The scope goes by value: what an object opens reaches its children but
// not its siblings.
void CanvasPicture::Visit(SceneObject& object, int scope) {
    int below = scope;
    if (Rectangle* rectangle = object.GetRectangle()) {
        Part* mask = nullptr;
        for (Part* part : rectangle->Parts()) {
            // The mask is only noted here and opened after the graphics are listed, so it clips
            // the children and not the object's own graphics.
            if (part->GetRole() == Part::Role::Mask) mask = part;
            if (part->GetRole() == Part::Role::Group) scope = Open(scope, *part);
            if (part->GetRole() == Part::Role::Canvas && part != _canvas) {
                auto& canvas = static_cast<Canvas&>(*part);
                if (canvas.HasOwnOrder()) return;
                scope = Open(scope, canvas);
                _scopes.back().canvas = &canvas;
            }
        }
        // A second pass, because a group or canvas may come after a graphic among the parts and
        // still has to hold it.
        for (Part* part : rectangle->Parts())
            if (part->GetRole() == Part::Role::Graphic)
                _elements.emplace_back(static_cast<Graphic*>(part), rectangle, scope);
        below = scope;
        if (mask) {
            below = Open(scope, *mask);
            _scopes.back().mask = below;
        }
    }
    for (Transform* child : object.GetTransform().AllChildren())
        if (child->Object().ActiveInScene() && !child->Object().Dying()) Visit(child->Object(), below);
}

void CanvasPicture::Read() {
    std::vector<Element> before = std::exchange(_elements, {});
    _elements.reserve(before.size());
    _scopes.assign(1, {});
    _scopes.front().canvas = _canvas;
    Visit(_canvas->Object(), 0);

    // Who was here before keeps its picture.
    for (std::size_t i = 0; i < _elements.size(); ++i) {
        Element& element = _elements[i];
        // The graphic's slot is its index in the previous list. It may be out of date, hence the
        // check of both range and pointer. A graphic that moves from 5 to 3 takes over the old
        // element 5 with its room, runs and bounds.
        const unsigned slot = std::exchange(element.graphic->_slot, static_cast<unsigned>(i));
        if (slot >= before.size() || before[slot].graphic != element.graphic) continue;
        const int scope = element.scope;
        element = std::move(before[slot]);
        element.scope = scope;
    }
    _moved = true;
}

void CanvasPicture::Forget() {
    for (Element& element : _elements) element.graphic->_dirty = true;
}

// --- What it looks like ---

Matrix CanvasPicture::PlaceOf(const Rectangle& rectangle) const {
    if (_canvas->GetKind() != Canvas::Kind::World) return rectangle.ToWorld();
    // Link by link, so that a canvas that moves through the world leaves its elements exactly where they were on it.
    Matrix place;
    for (const Transform* at = &rectangle; at && at != &_canvas->GetTransform(); at = at->Parent())
        place = Matrix::Place(at->LocalPosition(), at->LocalRotation(), at->LocalScale()) * place;
    return place;
}

void CanvasPicture::Measure(Scope& scope) const {
    if (scope.above < 0) {  // a canvas with an order of its own fades with the groups above it all the same
        scope.changed = false;
        scope.alpha = _canvas->Alpha();
        // Starts at the parent, because a group on the canvas object itself has a scope of its own
        // and would count twice.
        for (const SceneObject* above = _canvas->Object().Parent(); above; above = above->Parent())
            if (const Rectangle* rectangle = above->GetRectangle())
                for (Part* part : rectangle->Parts())
                    if (part->GetRole() == Part::Role::Group) scope.alpha *= static_cast<Group*>(part)->Alpha();
        return;
    }
    const Scope& above = _scopes[scope.above];
    Scope now = above;
    now.above = scope.above, now.part = scope.part, now.canvas = scope.canvas, now.mask = scope.mask;
    if (scope.part->GetRole() == Part::Role::Group) {
        const auto& group = static_cast<Group&>(*scope.part);
        now.alpha = group.Alpha() * (group.Alone() ? 1 : above.alpha);
    }
    if (scope.part->GetRole() == Part::Role::Mask) {
        const Rectangle& rectangle = scope.part->Place();
        const Rect local = rectangle.LocalRect();
        const Matrix place = PlaceOf(rectangle);
        const Bounds bounds =
            Bounds{{local.Center().x, local.Center().y, 0}, {local.width, local.height, 0}}.Moved(place);
        const Rect area{bounds.Min().x, bounds.Min().y, bounds.Size.x, bounds.Size.y};
        // Without a mask above, the clip there holds no meaning and must not be cut with.
        // Otherwise 0 to 100 within 50 to 200 leaves 50 to 100.
        now.clip = above.mask < 0 ? area : Common(area, above.clip);
        const auto* image = static_cast<Mask*>(scope.part)->ByPicture() ? scope.part->Get<Image>() : nullptr;
        if (image && image->Sprite()) now.stencil = image->Stencil(place);
    }
    // Compared before the old values are overwritten, and handed down to the scopes inside. Alpha
    // is left out, since IsStale compares it for each element.
    now.changed = above.changed || now.clip != scope.clip || now.stencil != scope.stencil;
    scope = std::move(now);
}

bool CanvasPicture::Paint(float pixelsInUnit, Vector2 middle, int order) {
    const bool inWorld = _canvas->GetKind() == Canvas::Kind::World;
    _sheet.In = inWorld ? Sheet::Space::World : Sheet::Space::Screen;
    _sheet.Order = order;
    _sheet.Layer = _canvas->Object().Layer();
    _sheet.Before = _canvas->IsBefore();
    _sheet.Depth = _canvas->GetKind() == Canvas::Kind::Perspective ? middle.y * EyeOverHalfHeight : 0;
    _sheet.Place = inWorld ? _canvas->GetTransform().ToWorld()
                           : Matrix::Place({middle.x, middle.y, 0}, {}, {pixelsInUnit, pixelsInUnit, pixelsInUnit});
    _painter.SetPixels(inWorld ? 0 : pixelsInUnit, middle);

    bool clipsChanged = false, again = false;
    for (Scope& scope : _scopes) {
        Measure(scope);
        clipsChanged |= scope.changed;
    }

    // What is painted anew waits in a row of its own, until it is clear whether all fits into its old place.
    _fresh.clear();
    _painted.clear();
    for (std::size_t i = 0; i < _elements.size(); ++i) {
        // IsStale also stores the element's new place, so it has to run before Draw, which paints
        // with that place.
        if (!IsStale(_elements[i])) continue;
        Draw(_elements[i]);
        _fresh.push_back({i, _painted.size(), _painter.Corners.size()});
        _painted.insert(_painted.end(), _painter.Corners.begin(), _painter.Corners.end());
        again |= _painter.Rough;
    }
    if (_fresh.empty() && !_moved && !clipsChanged) return false;

    // Comes before the copying, as it decides where each room begins. Draw asks for it when an
    // element outgrows its room.
    if (_moved) MakeRoom();
    for (const Fresh& one : _fresh) {
        const Element& element = _elements[one.element];
        const auto to = _sheet.Corners.begin() + element.first * 4;
        const auto from = _painted.begin() + static_cast<std::ptrdiff_t>(one.from);
        const auto end = std::copy(from, from + static_cast<std::ptrdiff_t>(one.corners), to);
        std::fill(end, to + element.room * 4, Sheet::Corner{});
    }
    // Corners replaced in their old rooms leave the indices valid, so such a repaint needs no
    // bundling.
    if (_moved || _regrouped || clipsChanged) Bundle();
    _moved = _regrouped = false;
    _sheet.Covered = Covered();
    _sheet.Changed();
    return again;
}

bool CanvasPicture::IsStale(Element& element) const {
    const Scope& scope = _scopes[element.scope];
    bool stale = element.graphic->_dirty || scope.alpha != element.alpha || scope.changed;
    // The version is a cheap first test, and a new one alone is no reason to paint. If the matrix
    // is still the same byte for byte, as when a world canvas moves with all that is on it, the
    // picture is kept.
    if (const unsigned version = element.rectangle->Version(); version != element.version) {
        const Matrix place = PlaceOf(*element.rectangle);
        stale |= std::memcmp(&place, &element.place, sizeof place) != 0;
        element.version = version, element.place = place;
    }
    return stale;
}

void CanvasPicture::Draw(Element& element) {
    const Scope& scope = _scopes[element.scope];
    element.alpha = scope.alpha;
    _painter.Begin(element.place, scope.alpha, element.graphic->Material(), scope.mask < 0 ? nullptr : &scope.clip);
    _painter.Resting = element.scale == 0 || element.scale == _painter.PixelScale();
    element.scale = _painter.PixelScale();
    element.graphic->_dirty = false;
    if (scope.alpha > 0) element.graphic->Draw(_painter);
    if (_painter.Rough) element.graphic->_dirty = true;

    _moved |= _painter.Corners.size() > element.room * 4;
    element.bounds = _painter.Bounds();
    element.solid = scope.stencil.Picture ? Rect{}
                    : scope.mask < 0      ? _painter.Solid()
                                          : Common(_painter.Solid(), scope.clip);
    // Layers were chosen by the bundled bounds. As long as an element stays inside those, no new
    // overlap can arise and the batches hold; once it reaches beyond them they must be made anew.
    _regrouped |= element.runs != _painter.Runs || !Inside(element.bounds, element.bundled);
    element.runs = _painter.Runs;
}

// Lays the sheet out anew. What is painted anew gets its room, and the rest moves with its pieces.
void CanvasPicture::MakeRoom() {
    _spare.clear();
    auto next = _fresh.begin();
    for (std::size_t i = 0; i < _elements.size(); ++i) {
        Element& element = _elements[i];
        const auto first = static_cast<std::uint32_t>(_spare.size() / 4);
        if (next != _fresh.end() && next->element == i) {
            // Room for a longer text, so that a counter seldom moves its neighbours.
            const std::size_t pieces = next->corners / 4;
            // 5 pieces get room for 8, while 0 or 1 get just what they need.
            element.room = static_cast<std::uint32_t>(pieces > 1 ? (pieces + 3) / 4 * 4 : pieces);
            ++next;
            _spare.resize(_spare.size() + element.room * 4);
        } else {
            // Still the offset in the old sheet; it is replaced only after the pieces are copied.
            const auto from = _sheet.Corners.begin() + element.first * 4;
            _spare.insert(_spare.end(), from, from + element.room * 4);
        }
        element.first = first;
    }
    _sheet.Corners.swap(_spare);
}

Rect CanvasPicture::Covered() const {
    Rect largest;
    for (const Element& element : _elements)
        if (element.solid.width * element.solid.height > largest.width * largest.height) largest = element.solid;
    return largest;
}

void CanvasPicture::Bundle() {
    struct Look {  // of a batch
        const Texture* picture;
        const Material* material;
        // Clip and stencil change only at masks, so strips with the same mask index share both and
        // can go into one batch.
        int mask;
        bool operator==(const Look&) const = default;
    };
    struct Strip {  // a run of one element
        const Painter::Run* run;
        const Scope* scope;
        std::uint32_t first;
        int layer, look;
    };
    std::vector<Look> looks;
    std::vector<Strip> strips;
    const Rect room = _canvas->Place().LocalRect();
    _stacking.Begin({room.x, room.y, std::max(1.f, room.width), std::max(1.f, room.height)});
    const bool flat = _sheet.Depth == 0;
    for (Element& element : _elements) {
        element.bundled = element.bounds;
        std::uint32_t first = element.first;
        for (const Painter::Run& run : element.runs) {
            const Look look{run.Picture.get(), run.Look.get(), _scopes[element.scope].mask};
            const auto known = std::find(looks.begin(), looks.end(), look);
            const int index = static_cast<int>(known - looks.begin());
            if (known == looks.end()) looks.push_back(look);
            // Under a lens things cover others than their places tell: there each keeps its turn.
            const int last = strips.empty() ? 0 : strips.back().layer + (strips.back().look != index);
            // Looks A, A, B, A get layers 0, 0, 1, 2 under a lens, so only neighbours join.
            strips.push_back(
                {&run, &_scopes[element.scope], first, flat ? _stacking.Add(element.bounds, index) : last, index});
            first += static_cast<std::uint32_t>(run.Pieces);
        }
    }
    // Stable, so that strips of one layer and look keep their order from back to front. Looks
    // within a layer go by number, not by list order, which asks of the stacking that overlapping
    // strips of different looks get different layers.
    std::stable_sort(strips.begin(), strips.end(), [](const Strip& a, const Strip& b) {
        return std::pair(a.layer, a.look) < std::pair(b.layer, b.look);
    });

    _sheet.Batches.clear();
    _sheet.Indices.clear();
    const Strip* last = nullptr;
    for (const Strip& strip : strips) {
        if (!last || last->layer != strip.layer || last->look != strip.look) {
            Sheet::Batch& batch = _sheet.Batches.emplace_back();
            batch.Picture = strip.run->Picture, batch.Material = strip.run->Look;
            batch.Clipped = strip.scope->mask >= 0, batch.Clip = strip.scope->clip;
            batch.Mask = strip.scope->stencil;
            batch.First = static_cast<std::uint32_t>(_sheet.Indices.size());
        }
        last = &strip;
        // A piece is four corners and two triangles: piece 5 gives 20, 21, 22 and 22, 23, 20.
        for (std::uint32_t piece = strip.first; piece < strip.first + strip.run->Pieces; ++piece)
            for (const std::uint32_t corner : {0, 1, 2, 2, 3, 0}) _sheet.Indices.push_back(piece * 4 + corner);
        _sheet.Batches.back().Count = static_cast<std::uint32_t>(_sheet.Indices.size()) - _sheet.Batches.back().First;
    }
}

// --- What is where ---

std::vector<Drawn> CanvasPicture::GetDrawn() const {
    std::vector<Drawn> all;
    for (const Element& element : _elements)
        if (element.bounds.width > 0) all.push_back({element.graphic, element.bounds});
    return all;
}

bool CanvasPicture::ToLocal(const Rectangle& rectangle, Vector2 point, Vector2& local) const {
    // The rectangle's axes are m[0] and m[1], its origin m[3]. A point is seen at its x and y
    // divided by 1 + z * near, and solving that for the local x and y gives two linear equations.
    // With a near of 0.002, something at z 500 is seen at half its distance from the middle.
    const auto& m = rectangle.ToWorld().m;
    // The point on the element's plane that is seen at `point`, through the lens if there is one.
    const float near = _sheet.Depth > 0 ? _sheet.Place.m[0][0] / _sheet.Depth : 0;
    const float ax = m[0][0] - point.x * m[0][2] * near, bx = m[1][0] - point.x * m[1][2] * near;
    const float ay = m[0][1] - point.y * m[0][2] * near, by = m[1][1] - point.y * m[1][2] * near;
    const Vector2 to = point * (1 + m[3][2] * near) - Vector2{m[3][0], m[3][1]};
    const float area = ax * by - bx * ay;
    if (std::abs(area) < 1e-12f) return false;
    local = Vector2{to.x * by - bx * to.y, ax * to.y - to.x * ay} / area;
    return true;
}

// Walks from the innermost mask outwards; the point must lie in every one. It tests the mask's own
// rectangle, so a turned mask is exact here, where its clip is an upright box.
bool CanvasPicture::Covers(const Scope& scope, Vector2 point) const {
    for (const Scope* mask = scope.mask < 0 ? nullptr : &_scopes[scope.mask]; mask;) {
        Vector2 local;
        const Rectangle& rectangle = mask->part->Place();
        if (!ToLocal(rectangle, point, local) || !rectangle.LocalRect().Contains(local)) return false;
        const auto* image = static_cast<Mask*>(mask->part)->ByPicture() ? mask->part->Get<Image>() : nullptr;
        if (image && image->AlphaAt(local) < 0.01f) return false;
        // A mask scope's own mask is itself, so the step has to start from the scope above or the
        // loop would never end.
        const int above = _scopes[mask->above].mask;
        mask = above < 0 ? nullptr : &_scopes[above];
    }
    return true;
}

void CanvasPicture::Find(Vector2 point, const Canvas* of, std::vector<SceneObject*>& found, bool first) const {
    if (_canvas->GetKind() == Canvas::Kind::World) return;
    for (auto element = _elements.rbegin(); element != _elements.rend(); ++element) {
        const Scope& scope = _scopes[element->scope];
        if (of && scope.canvas != of) continue;
        Vector2 local;
        if (!ToLocal(*element->rectangle, point, local) || !element->rectangle->LocalRect().Contains(local)) continue;
        SceneObject& object = element->rectangle->Object();
        // An object's graphics stand next to each other in the list, so comparing with the last
        // one found is enough to name it once.
        if (!found.empty() && found.back() == &object) continue;
        if (!element->graphic->CatchesTouches() || !element->graphic->Covers(local) || !Covers(scope, point)) continue;
        const auto* hits = of ? nullptr : scope.canvas->Get<HitTester>();
        if (hits && !hits->Running()) continue;
        found.push_back(&object);
        if (first) return;
    }
}

}  // namespace engine
