/*
 * Keeps the shared canvas space, the queue of elements that wait for layout, and one picture for
 * each canvas that is drawn by itself. Changes merely set flags or join the queue; Layout() then
 * arranges what waits, tells its listeners, brings the list of pictures up to date and paints.
 * Read() rebuilds that list after a reorder, and the touch queries call it too, so they don't
 * depend on Layout() having run. Pictures are kept from back to front, which is why the queries
 * walk them backwards.
 */
#include "engine/gui/Interface.h"

#include "engine/container/Container.h"
#include "engine/gui/CanvasPicture.h"
#include "engine/gui/Layouts.h"
#include "engine/gui/Rectangle.h"
#include "engine/render/Window.h"

namespace engine {

constexpr Vector2 Reference{1280, 720};

Interface::Interface(World& world) : System(world), _pixels(world.Get<Window>().Size()) {}
Interface::~Interface() = default;

// --- The space ---

float Interface::ScaleFactor() const {
    const Vector2 pixels = GetWorld().Get<Window>().Size();
    // The smaller ratio wins, so the reference area fits whole. A window of 1024 x 768 gives
    // min(0.8, 1.07) = 0.8, and Size() becomes 1280 x 960. The lower bound keeps divisions sound
    // when the window has no size.
    return std::max(1e-3f, std::min(pixels.x / Reference.x, pixels.y / Reference.y));
}

Vector2 Interface::Size() const { return GetWorld().Get<Window>().Size() / ScaleFactor(); }

Vector2 Interface::ToScreen(Vector3 point) const {
    return point.xy() * ScaleFactor() + GetWorld().Get<Window>().Size() / 2;
}

Vector3 Interface::FromScreen(Vector2 pixel) const {
    const Vector2 point = (pixel - GetWorld().Get<Window>().Size() / 2) / ScaleFactor();
    return {point.x, point.y, 0};
}

Rect Interface::OnWholePixels(const Rectangle& rectangle) const {
    // Goes to pixels, rounds there and comes back into the rectangle's own space. Rounding two
    // opposite corners, rather than a corner and a size, puts both edges on whole pixels.
    auto snapped = [&](Vector3 corner) {
        const Vector2 pixel = ToScreen(corner);
        return rectangle.PointToLocal(FromScreen({std::round(pixel.x), std::round(pixel.y)})).xy();
    };
    const auto corners = rectangle.Corners();
    const Vector2 from = snapped(corners[0]), size = snapped(corners[2]) - from;
    return {from.x, from.y, size.x, size.y};
}

void Interface::Fit(Canvas& canvas) {
    Rectangle& rectangle = canvas.Place();
    const SceneObject* parent = canvas.Object().Parent();
    // A canvas in the world has its own size, and one inside another canvas follows that one, so
    // neither is laid over the screen.
    if (canvas.GetKind() == Canvas::Kind::World || (parent && parent->GetAbove<Canvas>())) return;
    rectangle.SetAnchors({0.5f, 0.5f}, {0.5f, 0.5f});
    rectangle.SetPivot({0.5f, 0.5f});
    rectangle.SetSize(Size());
    rectangle.SetPosition({});
}

void Interface::BeginFrame() {
    const Vector2 pixels = GetWorld().Get<Window>().Size();
    if (pixels == _pixels) return;
    _pixels = pixels;
    for (Canvas* canvas : GetWorld().FindAll<Canvas>(Inactive::Include)) Fit(*canvas);
    // Must come before the pictures are told to forget, so that the list holds the canvases that
    // run now.
    Read();  // some elements may be gone
    for (auto& picture : _pictures) picture->Forget();
    _stale = true;
}

// --- Sizes ---

void Interface::Rearrange(Rectangle& rectangle) {
    _stale = true;
    // Layouts resize elements while they arrange, and that leads back here. Queuing those calls
    // would ask for the same work again.
    if (_arranging) return;
    // The room that an element asks for is its layout's business, and so on upwards.
    auto arranges = [](const Rectangle& each) {
        // Counts on the order of Role: Layout and the roles after it are the ones that arrange.
        return std::any_of(each.Parts().begin(), each.Parts().end(),
                           [](Part* part) { return part->GetRole() >= Part::Role::Layout; });
    };
    Rectangle* top = arranges(rectangle) ? &rectangle : nullptr;
    // Climbs as long as the parents arrange too and stops at the first that doesn't, since the
    // size of this element can't spread through it. Only the topmost is queued, as ArrangeTree()
    // reaches the rest from there.
    for (Rectangle* above = rectangle.ParentRectangle(); above && arranges(*above); above = above->ParentRectangle())
        top = above;
    if (top && std::find(_waiting.begin(), _waiting.end(), Ref<Rectangle>(top)) == _waiting.end())
        _waiting.emplace_back(top);
}

void Interface::ChildrenChanged(Rectangle& parent) {
    if (!parent.Object().ActiveInScene()) return;
    Reorder();
    Rearrange(parent);
}

void Interface::Rebuild(Rectangle& rectangle) {
    // The old value is put back, so a rebuild within another doesn't end the outer one's guard
    // early.
    const bool inside = std::exchange(_arranging, true);
    ArrangeTree(rectangle);
    _arranging = inside;
}

void Interface::RefreshAll() {
    // Walks a copy, as canvases may come or go while they are being arranged.
    for (Canvas* canvas : std::vector<Canvas*>(_canvases)) Rebuild(canvas->Place());
    _waiting.clear();
}

// --- The picture ---

void Interface::Read() {
    if (!std::exchange(_reordered, false)) return;
    // Pictures of canvases that still run are moved over with what they hold; those left in the
    // old list die with it at the end.
    std::vector<std::unique_ptr<CanvasPicture>> before = std::exchange(_pictures, {});
    for (Canvas* canvas : _canvases) {
        const SceneObject* parent = canvas->Object().Parent();
        if (!canvas->HasOwnOrder() && parent && parent->GetAbove<Canvas>()) continue;
        const auto known =
            std::find_if(before.begin(), before.end(), [&](auto& each) { return each && each->GetCanvas() == canvas; });
        _pictures.push_back(known == before.end() ? std::make_unique<CanvasPicture>(GetWorld(), *canvas)
                                                  : std::move(*known));
    }
    // Stable, so canvases of equal order stay in the order in which they were added.
    std::stable_sort(_pictures.begin(), _pictures.end(),
                     [](auto& a, auto& b) { return a->GetCanvas()->DrawingOrder() < b->GetCanvas()->DrawingOrder(); });
    for (auto& picture : _pictures) picture->Read();
}

void Interface::Layout() {
    if (!_stale) return;
    const bool arranges = !_waiting.empty();
    // Three rounds at most, so listeners that keep asking can't hold up the frame. What is left
    // stays in the queue and keeps the interface stale for the next one.
    for (int round = 0; !_waiting.empty() && round < 3; ++round)  // a listener of a new size may ask again
        for (const auto& rectangle : std::exchange(_waiting, {}))
            if (rectangle && rectangle->Object().ActiveInScene()) Rebuild(*rectangle);
    // Fired before reading and painting, so what listeners change can still show in this frame.
    if (arranges) Arranged.Fire();
    Read();
    bool again = false;
    for (std::size_t i = 0; i < _pictures.size(); ++i)
        again |= _pictures[i]->Paint(ScaleFactor(), _pixels / 2, static_cast<int>(i));
    _stale = again || !_waiting.empty();
}

SceneObject* Interface::Hit(Vector2 pixel) {
    Read();
    _hit.clear();
    // Stops at the first picture from the front that yields something.
    for (auto picture = _pictures.rbegin(); picture != _pictures.rend() && _hit.empty(); ++picture)
        (*picture)->Find(FromScreen(pixel).xy(), nullptr, _hit, true);
    return _hit.empty() ? nullptr : _hit.front();
}

std::vector<SceneObject*> Interface::Hits(Vector2 pixel, const Canvas& canvas) {
    Read();
    std::vector<SceneObject*> found;
    for (auto picture = _pictures.rbegin(); picture != _pictures.rend(); ++picture)
        (*picture)->Find(FromScreen(pixel).xy(), &canvas, found, false);
    return found;
}

std::vector<Drawn> Interface::DrawnOn(const Canvas& canvas) {
    Read();
    const auto picture =
        std::ranges::find_if(_pictures, [&](const auto& each) { return each->GetCanvas() == &canvas; });
    return picture == _pictures.end() ? std::vector<Drawn>() : (*picture)->GetDrawn();
}

}  // namespace engine

SYSTEM(engine::Interface)
