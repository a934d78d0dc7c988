/*
 * Turns the graphics below a canvas into one sheet of corners, indices and batches, and finds the
 * objects under a point. Read walks the tree into a flat list in drawing order, whose elements
 * point into a table of scopes that carry inherited fade and clipping. Paint measures the scopes,
 * redraws what changed, puts the corners into their places and has Bundle join the runs into
 * batches. Find works on the same list and needs the lens that Paint left in the sheet, so Read
 * and Paint come first.
 */
#include "engine/gui/Surface.h"

#include "engine/gui/Image.h"
#include "engine/gui/Interface.h"
#include "engine/gui/Rectangle.h"

#include <cstring>

namespace engine {
namespace {

// This is 1 / tan(30 degrees), as half the lens lies above the middle. With 540 pixels above the
// middle, the eye stands about 935 pixels away.
constexpr float EyeOverHalfHeight = 1.7320508f;  // a lens of 60 degrees

// Rectangles that do not meet give a size of 0, not a negative one: 0 to 10 and 20 to 30 give low
// 20, high 10, width 0.
Rect Common(const Rect& a, const Rect& b) {
    const Vector2 low{std::max(a.x, b.x), std::max(a.y, b.y)};
    const Vector2 high{std::min(a.Max().x, b.Max().x), std::min(a.Max().y, b.Max().y)};
    return {low.x, low.y, std::max(0.f, high.x - low.x), std::max(0.f, high.y - low.y)};
}

}  // namespace

// --- The list ---

int Surface::Open(int above, Part& part) {
    // Starts as a copy, so the new scope inherits canvas, mask and clip. Scopes are named by
    // index, because push_back may move them in memory.
    Scope scope = _scopes[above];
    scope.above = above, scope.part = &part;
    _scopes.push_back(std::move(scope));
    return static_cast<int>(_scopes.size()) - 1;
}

// Goes depth first, so the list is in drawing order, and a scope has a higher index than the one
// above it. Paint relies on that when it measures them in one pass.
void Surface::Visit(SceneObject& object, int scope) {
    int below = scope;
    if (Rectangle* rectangle = object.GetRectangle()) {
        Part* mask = nullptr;
        // Scopes open before the graphics are listed, so a group also fades the graphics of its
        // own object, wherever it stands among the parts.
        for (Part* part : rectangle->Parts()) {
            if (part->GetRole() == Part::Role::Mask) mask = part;
            if (part->GetRole() == Part::Role::Group) scope = Open(scope, *part);
            if (part->GetRole() == Part::Role::Canvas && part != _canvas) {
                auto& canvas = static_cast<Canvas&>(*part);
                // A canvas with an order of its own is left out here together with all its
                // children.
                if (canvas.HasOwnOrder()) return;
                scope = Open(scope, canvas);
                _scopes.back().canvas = &canvas;
            }
        }
        for (Part* part : rectangle->Parts())
            if (part->GetRole() == Part::Role::Graphic)
                _elements.emplace_back(static_cast<Graphic*>(part), rectangle, scope);
        below = scope;
        // Opened after the object's own graphics are listed, so the mask clips the children but
        // not those. The scope names itself as its mask, and scopes opened below copy that index.
        if (mask) {
            below = Open(scope, *mask);
            _scopes.back().mask = below;
        }
    }
    for (Transform* child : object.GetTransform().AllChildren())
        if (child->Object().ActiveInScene() && !child->Object().Dying()) Visit(child->Object(), below);
}

void Surface::Read() {
    std::vector<Element> before = std::exchange(_elements, {});
    _elements.reserve(before.size());
    _scopes.assign(1, {});
    _scopes.front().canvas = _canvas;
    Visit(_canvas->Object(), 0);

    // Who was here before keeps its picture.
    for (std::size_t i = 0; i < _elements.size(); ++i) {
        Element& element = _elements[i];
        const unsigned slot = std::exchange(element.graphic->_slot, static_cast<unsigned>(i));
        // The slot may stem from another list, so the graphic found there must be the same one.
        // Then the element moves over whole, with its place, room and runs, and takes just the new
        // scope index, as the scopes were numbered anew.
        if (slot >= before.size() || before[slot].graphic != element.graphic) continue;
        const int scope = element.scope;
        element = std::move(before[slot]);
        element.scope = scope;
    }
    // Corners lie in the sheet in the order of the list, which may have changed even if no graphic
    // has to be redrawn.
    _moved = true;
}

void Surface::Forget() {
    for (Element& element : _elements) element.graphic->_dirty = true;
}

// --- What it looks like ---

Matrix Surface::PlaceOf(const Rectangle& rectangle) const {
    if (_canvas->GetKind() != Canvas::Kind::World) return rectangle.ToWorld();
    // Link by link, so that a canvas that moves through the world leaves its elements exactly where they were on it.
    Matrix place;
    // Stops short of the canvas, whose own transform Paint puts into _sheet.Place.
    for (const Transform* at = &rectangle; at && at != &_canvas->GetTransform(); at = at->Parent())
        place = Matrix::Place(at->LocalPosition(), at->LocalRotation(), at->LocalScale()) * place;
    return place;
}

// The scope above must be measured already. Fade is no part of `changed`, since Paint compares it
// with the alpha each element was drawn with.
void Surface::Measure(Scope& scope) const {
    if (scope.above < 0) return void(scope.changed = false);
    const Scope& above = _scopes[scope.above];
    Scope now = above;
    now.above = scope.above, now.part = scope.part, now.canvas = scope.canvas, now.mask = scope.mask;
    if (scope.part->GetRole() == Part::Role::Group) now.alpha *= static_cast<Group*>(scope.part)->Alpha();
    if (scope.part->GetRole() == Part::Role::Mask) {
        const Rectangle& rectangle = *scope.part->GetRectangle();
        const Rect local = rectangle.LocalRect();
        const Bounds bounds =
            Bounds{{local.Center().x, local.Center().y, 0}, {local.width, local.height, 0}}.Moved(PlaceOf(rectangle));
        // A turned mask clips by the upright box around it: 100 by 100 at 45 degrees becomes about
        // 141 by 141.
        const Rect area{bounds.Min().x, bounds.Min().y, bounds.Size.x, bounds.Size.y};
        now.clip = above.mask < 0 ? area : Common(area, above.clip);
        const auto* image = static_cast<Mask*>(scope.part)->ByPicture() ? scope.part->Get<Image>() : nullptr;
        if (image && image->Sprite())
            now.picture = image->Sprite()->Texture, now.pictureArea = area, now.pictureUv = image->Sprite()->Uv();
    }
    // A change above counts here too, so it reaches the scopes further down in the same pass.
    now.changed = above.changed || now.clip != scope.clip || now.picture != scope.picture ||
                  now.pictureArea != scope.pictureArea || now.pictureUv != scope.pictureUv;
    scope = std::move(now);
}

// Returns true if a graphic was drawn roughly and wants another Paint. It stays dirty, so the next
// call takes it up again.
bool Surface::Paint(float pixelsInUnit, Vector2 middle, int order) {
    const bool inWorld = _canvas->GetKind() == Canvas::Kind::World;
    _sheet.In = inWorld ? Sheet::Space::World : Sheet::Space::Screen;
    _sheet.Order = order;
    _sheet.Layer = _canvas->Object().Layer();
    _sheet.Depth = _canvas->GetKind() == Canvas::Kind::Perspective ? middle.y * EyeOverHalfHeight : 0;
    _sheet.Place = inWorld ? _canvas->GetTransform().ToWorld()
                           : Matrix::Place({middle.x, middle.y, 0}, {}, {pixelsInUnit, pixelsInUnit, pixelsInUnit});
    _painter.SetPixels(inWorld ? 0 : pixelsInUnit, middle);

    bool clipsChanged = false, runsChanged = false, again = false;
    for (Scope& scope : _scopes) {
        Measure(scope);
        clipsChanged |= scope.changed;
    }

    // What is to be painted anew waits in a row of its own, until it is clear whether all fits into its old place.
    struct Fresh {
        std::size_t element, from, pieces;
    };
    std::vector<Fresh> fresh;
    _painted.clear();
    for (std::size_t i = 0; i < _elements.size(); ++i) {
        Element& element = _elements[i];
        const Scope& scope = _scopes[element.scope];
        bool stale = element.graphic->_dirty || scope.alpha != element.alpha || scope.changed;
        // A new version means no more than that the rectangle may have moved. The matrices decide,
        // so an element carried along by its canvas in the world is not redrawn.
        if (const unsigned version = element.rectangle->Version(); version != element.version) {
            const Matrix place = PlaceOf(*element.rectangle);
            stale |= std::memcmp(&place, &element.place, sizeof place) != 0;
            element.version = version, element.place = place;
        }
        if (!stale) continue;
        element.graphic->_dirty = false;
        element.alpha = scope.alpha;

        _painter.Begin(element.place, scope.alpha, element.graphic->Material(), scope.mask < 0 ? nullptr : &scope.clip);
        // Resting means that the scale is that of the last drawing, or that no scale above 0 is
        // known from before. Text draws roughly while this is false and sharply once it is true.
        _painter.Resting = element.scale == 0 || element.scale == _painter.PixelScale();
        element.scale = _painter.PixelScale();
        // A graphic faded to nothing still goes into `fresh`, so that its old corners are
        // overwritten.
        if (scope.alpha > 0) element.graphic->Draw(_painter);
        if (_painter.Rough) element.graphic->_dirty = again = true;

        const std::size_t pieces = _painter.Corners.size() / 4;
        fresh.push_back({i, _painted.size(), pieces});
        _painted.insert(_painted.end(), _painter.Corners.begin(), _painter.Corners.end());
        _moved |= pieces > element.room;
        if (element.runs != _painter.Runs) {
            element.runs = _painter.Runs;
            runsChanged = true;
        }
    }
    if (fresh.empty() && !_moved && !clipsChanged) return false;

    // Fresh elements get empty room in _spare, the others bring their old corners along. `fresh`
    // is in list order, so one iterator keeps pace. element.first must be read as the old place
    // before it becomes the new one.
    if (_moved) {
        _spare.clear();
        auto next = fresh.begin();
        for (std::size_t i = 0; i < _elements.size(); ++i) {
            Element& element = _elements[i];
            const auto first = static_cast<std::uint32_t>(_spare.size() / 4);
            // Room grows in steps of four: 5 pieces get room for 8, and a ninth piece later makes
            // it 12. A single piece gets exactly one.
            if (next != fresh.end() && next->element == i) {
                // Room for a longer text, so that a counter seldom moves its neighbours.
                element.room = static_cast<std::uint32_t>(next->pieces > 1 ? (next->pieces + 3) / 4 * 4 : next->pieces);
                ++next;
                _spare.resize(_spare.size() + element.room * 4);
            } else {
                const auto from = _sheet.Corners.begin() + element.first * 4;
                _spare.insert(_spare.end(), from, from + element.room * 4);
            }
            element.first = first;
        }
        _sheet.Corners.swap(_spare);
    }
    for (const Fresh& one : fresh) {
        const Element& element = _elements[one.element];
        const auto to = _sheet.Corners.begin() + element.first * 4;
        const auto from = _painted.begin() + static_cast<std::ptrdiff_t>(one.from);
        const auto end = std::copy(from, from + static_cast<std::ptrdiff_t>(one.pieces * 4), to);
        // Corners that are all alike cover nothing. Bundle draws across this unused room, so old
        // corners left here would show.
        std::fill(end, to + element.room * 4, Sheet::Corner{});
    }
    // A batch holds its clip by value, so a changed clip needs new batches even where places and
    // runs stay.
    if (_moved || runsChanged || clipsChanged) Bundle();
    _moved = false;
    _sheet.Changed();
    return again;
}

void Surface::Bundle() {
    // Indices depend on the piece's number alone, so they are added when the sheet grows and kept
    // when it shrinks. Piece 2 gets 8, 9, 10, 10, 11, 8.
    for (auto piece = static_cast<std::uint32_t>(_sheet.Indices.size() / 6); piece < _sheet.Corners.size() / 4; ++piece)
        for (const std::uint32_t corner : {0, 1, 2, 2, 3, 0}) _sheet.Indices.push_back(piece * 4 + corner);

    _sheet.Batches.clear();
    int lastMask = -1;
    for (const Element& element : _elements) {
        const Scope& scope = _scopes[element.scope];
        std::uint32_t at = element.first;
        for (const Painter::Run& run : element.runs) {
            auto count = static_cast<std::uint32_t>(run.Pieces);
            if (!_sheet.Batches.empty()) {
                Sheet::Batch& last = _sheet.Batches.back();
                // Only the latest batch may take the run in: joining an earlier one would draw it
                // beneath what lies between.
                if (last.Picture == run.Picture && last.Material == run.Look && lastMask == scope.mask) {
                    // A batch from piece 0 has 5 pieces in a room of 8, and the next element
                    // brings 1: (8 + 1) * 6 - 0 = 54 indices, with pieces 5 to 7 empty.
                    last.Count = (at + count) * 6 - last.First;  // with the empty pieces between
                    at += count;
                    continue;
                }
            }
            Sheet::Batch batch;
            batch.Picture = run.Picture, batch.Material = run.Look;
            if (scope.mask >= 0)
                batch.Clipped = true, batch.Clip = scope.clip, batch.Mask = scope.picture,
                batch.MaskArea = scope.pictureArea, batch.MaskUv = scope.pictureUv;
            batch.First = at * 6, batch.Count = count * 6;
            _sheet.Batches.push_back(std::move(batch));
            lastMask = scope.mask;
            at += count;
        }
    }
}

// --- What is where ---

bool Surface::ToLocal(const Rectangle& rectangle, Vector2 point, Vector2& local) const {
    const auto& m = rectangle.ToWorld().m;
    // The point on the element's plane that is seen at `point`, through the lens if there is one.
    const float near = _sheet.Depth > 0 ? _sheet.Place.m[0][0] / _sheet.Depth : 0;
    // Through the lens, a point (X, Y, Z) is seen at X / (1 + Z * near) and Y / (1 + Z * near),
    // with near as one over the eye's distance in canvas units. Writing X, Y and Z in the two
    // local coordinates gives two linear equations, solved here by determinants. Without a lens
    // near is 0 and Z drops out.
    const float ax = m[0][0] - point.x * m[0][2] * near, bx = m[1][0] - point.x * m[1][2] * near;
    const float ay = m[0][1] - point.y * m[0][2] * near, by = m[1][1] - point.y * m[1][2] * near;
    const Vector2 to = point * (1 + m[3][2] * near) - Vector2{m[3][0], m[3][1]};
    const float area = ax * by - bx * ay;
    // Seen edge on or scaled to nothing, the element has no single point there, and `local` stays
    // untouched.
    if (std::abs(area) < 1e-12f) return false;
    local = Vector2{to.x * by - bx * to.y, ax * to.y - to.x * ay} / area;
    return true;
}

bool Surface::Covers(const Scope& scope, Vector2 point) const {
    for (const Scope* mask = scope.mask < 0 ? nullptr : &_scopes[scope.mask]; mask;) {
        Vector2 local;
        const Rectangle& rectangle = *mask->part->GetRectangle();
        if (!ToLocal(rectangle, point, local) || !rectangle.LocalRect().Contains(local)) return false;
        const auto* image = static_cast<Mask*>(mask->part)->ByPicture() ? mask->part->Get<Image>() : nullptr;
        if (image && image->AlphaAt(local) < 0.01f) return false;
        // The mask's own scope names itself, so the next mask outwards has to be asked of the
        // scope above it.
        const int above = _scopes[mask->above].mask;
        mask = above < 0 ? nullptr : &_scopes[above];
    }
    return true;
}

// Goes from the end of the list, so what is drawn on top is found first. With `of`, graphics of
// other canvases are passed over and no HitTester is asked.
void Surface::Find(Vector2 point, const Canvas* of, std::vector<SceneObject*>& found, bool first) const {
    if (_canvas->GetKind() == Canvas::Kind::World) return;
    for (auto element = _elements.rbegin(); element != _elements.rend(); ++element) {
        const Scope& scope = _scopes[element->scope];
        if (of && scope.canvas != of) continue;
        Vector2 local;
        if (!ToLocal(*element->rectangle, point, local) || !element->rectangle->LocalRect().Contains(local)) continue;
        SceneObject& object = element->rectangle->Object();
        // Graphics of one object stand side by side in the list, so comparing with the last one
        // found is enough to avoid doubles.
        if (!found.empty() && found.back() == &object) continue;
        if (!element->graphic->CatchesTouches() || !element->graphic->Covers(local) || !Covers(scope, point)) continue;
        const auto* hits = of ? nullptr : scope.canvas->Get<HitTester>();
        if (hits && !hits->Running()) continue;
        found.push_back(&object);
        if (first) return;
    }
}

}  // namespace engine
