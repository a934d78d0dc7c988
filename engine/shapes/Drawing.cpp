#include "engine/shapes/Drawing.h"

#include "engine/shapes/Letters.h"
#include "engine/shapes/Noise.h"
#include "engine/shapes/Palette.h"
#include "engine/shapes/Photograph.h"

#include <deque>

namespace engine {
namespace {

// Pixels from a form's edge, negative inside.
using Form = std::function<float(Vector2)>;

float ToStretch(Vector2 p, Vector2 a, Vector2 b) {
    const Vector2 way = b - a;
    const float share = Clamp01(Dot(p - a, way) / std::max(way.SqrLength(), 1e-9f));
    return (p - a - way * share).Length();
}

// The nearest point of the curve is found by going along circles that bend as it does there.
float ToEllipse(Vector2 p, Vector2 radius) {
    p = {std::abs(p.x), std::abs(p.y)};
    const float a = std::max(radius.x, 1e-3f), b = std::max(radius.y, 1e-3f);
    Vector2 at{0.7071f, 0.7071f};
    for (int i = 0; i < 5; ++i) {
        const Vector2 middle{(a * a - b * b) * at.x * at.x * at.x / a, (b * b - a * a) * at.y * at.y * at.y / b};
        const float bend = (Vector2{a * at.x, b * at.y} - middle).Length(), off = (p - middle).Length();
        if (off < 1e-6f) break;
        at = {Clamp01(((p.x - middle.x) * bend / off + middle.x) / a),
              Clamp01(((p.y - middle.y) * bend / off + middle.y) / b)};
        at = at / std::max(at.Length(), 1e-6f);
    }
    const float distance = (p - Vector2{a * at.x, b * at.y}).Length();
    return (p.x * p.x) / (a * a) + (p.y * p.y) / (b * b) < 1 ? -distance : distance;
}

std::vector<Vector2> Flat(const Recipe& recipe) {
    std::vector<Vector2> points;
    for (const Vector3 point : recipe.Points()) points.push_back(point.xy());
    return points;
}

std::vector<Vector2> Curve(const std::vector<Vector2>& points, bool closed) {
    const int count = static_cast<int>(points.size());
    if (count < 3) return points;
    auto at = [&](int i) { return closed ? points[(i + count) % count] : points[std::clamp(i, 0, count - 1)]; };
    std::vector<Vector2> curve;
    constexpr int steps = 16;
    for (int i = 0; i < (closed ? count : count - 1); ++i)
        for (int step = 0; step < steps; ++step) {
            const Vector2 a = at(i - 1), b = at(i), c = at(i + 1), d = at(i + 2);
            const float t = static_cast<float>(step) / steps;
            curve.push_back((b * 2.f + (c - a) * t + (a * 2.f - b * 5.f + c * 4.f - d) * (t * t) +
                             (b * 3.f - a - c * 3.f + d) * (t * t * t)) *
                            0.5f);
        }
    if (!closed) curve.push_back(points.back());
    return curve;
}

// What lies within an odd number of the outlines is inside.
Form Polygon(std::vector<std::vector<Vector2>> outlines) {
    return [outlines = std::move(outlines)](Vector2 p) {
        float nearest = 1e9f;
        bool inside = false;
        for (const std::vector<Vector2>& points : outlines)
            for (std::size_t i = 0, j = points.size() - 1; i < points.size(); j = i++) {
                const Vector2 a = points[i], b = points[j];
                nearest = std::min(nearest, ToStretch(p, a, b));
                if ((a.y > p.y) != (b.y > p.y) && p.x < (b.x - a.x) * (p.y - a.y) / (b.y - a.y) + a.x) inside = !inside;
            }
        return inside ? -nearest : nearest;
    };
}

Form Read(const Recipe& recipe);

Form Box(Vector2 half, float round) {
    const float corner = std::min({round, half.x, half.y});
    return [half, corner](Vector2 p) {
        const Vector2 out{std::abs(p.x) - half.x + corner, std::abs(p.y) - half.y + corner};
        return Vector2{std::max(out.x, 0.f), std::max(out.y, 0.f)}.Length() + std::min(std::max(out.x, out.y), 0.f) -
               corner;
    };
}

Form Circle(Vector2 radius) {
    return [radius](Vector2 p) { return radius.x == radius.y ? p.Length() - radius.x : ToEllipse(p, radius); };
}

Form Grown(Form form, float by) {
    return [form = std::move(form), by](Vector2 p) { return form(p) - by; };
}

// Shrunk by the radius and grown again.
Form RoundedPolygon(const std::vector<Vector2>& points, float round) {
    std::vector<Vector2> less = points;
    float area = 0;
    for (std::size_t i = 0; i < points.size(); ++i) {
        const Vector2 a = points[i], b = points[(i + 1) % points.size()];
        area += a.x * b.y - a.y * b.x;
    }
    const float side = area > 0 ? 1.f : -1.f;
    for (std::size_t i = 0; i < points.size(); ++i) {
        const Vector2 before = (points[i] - points[(i + points.size() - 1) % points.size()]).Normalized();
        const Vector2 after = (points[(i + 1) % points.size()] - points[i]).Normalized();
        const Vector2 in = Vector2{-before.y, before.x} * side, out = Vector2{-after.y, after.x} * side;
        less[i] = points[i] + (in + out) * (round / std::max(1 + Dot(in, out), 0.2f));
    }
    return Grown(Polygon({less}), round);
}

Form Stroke(std::vector<Vector2> points, Vector2 half) {  // half its width at its beginning and end
    return [points = std::move(points), half](Vector2 p) {
        float nearest = 1e9f;
        const float count = static_cast<float>(std::max<std::size_t>(points.size(), 2) - 1);
        for (std::size_t i = 0; i + 1 < points.size(); ++i) {
            const Vector2 way = points[i + 1] - points[i];
            const float share = Clamp01(Dot(p - points[i], way) / std::max(way.SqrLength(), 1e-9f));
            const float here = half.x + (half.y - half.x) * (static_cast<float>(i) + share) / count;
            nearest = std::min(nearest, (p - points[i] - way * share).Length() - here);
        }
        return nearest;
    };
}

Form Arc(float radius, float from, float to, float half) {
    const float middle = (from + to) / 2, reach = (to - from) / 2;
    return [=](Vector2 p) {
        const float x = p.x * std::cos(middle) - p.y * std::sin(middle),
                    y = p.x * std::sin(middle) + p.y * std::cos(middle);
        const float angle = std::atan2(std::abs(x), y);
        if (angle <= reach) return std::abs(p.Length() - radius) - half;
        return (Vector2{std::abs(x), y} - Vector2{std::sin(reach), std::cos(reach)} * radius).Length() - half;
    };
}

Form Star(int count, float outer, float inner) {
    std::vector<Vector2> points;
    for (int i = 0; i < count * 2; ++i) {
        const float angle = Pi * static_cast<float>(i) / static_cast<float>(count), radius = i % 2 ? inner : outer;
        points.push_back({std::sin(angle) * radius, std::cos(angle) * radius});
    }
    return Polygon({points});
}

// Several as one, flowing into each other.
Form Joined(std::vector<Form> forms, float blend) {
    return [forms = std::move(forms), blend](Vector2 p) {
        float nearest = 1e9f;
        for (const Form& form : forms) {
            const float distance = form(p),
                        h = blend > 0 ? std::max(blend - std::abs(nearest - distance), 0.f) / blend : 0;
            nearest = std::min(nearest, distance) - h * h * blend * 0.25f;
        }
        return nearest;
    };
}

Form Base(const Recipe& recipe, float round) {
    const bool smooth = recipe["smooth"].Bool();
    if (const Recipe& box = recipe["box"]) return Box(box.Pair() * 0.5f, round);
    if (const Recipe& circle = recipe["circle"]) return Circle(circle.Pair());  // a radius, or two
    if (const Recipe& polygon = recipe["polygon"]) {
        std::vector<Vector2> points = Flat(polygon);
        if (points.size() < 3) points = {{0, 1}, {1, -1}, {-1, -1}};
        if (smooth) return Polygon({Curve(points, true)});
        return round > 0 ? RoundedPolygon(points, round) : Polygon({points});
    }
    if (const Recipe& stroke = recipe["stroke"]) {
        std::vector<Vector2> points = Flat(stroke);
        const bool closed = recipe["closed"].Bool() && !points.empty();
        if (smooth) points = Curve(points, closed);
        if (closed || points.size() == 1) points.push_back(points[0]);
        return Stroke(std::move(points), recipe["width"].Pair({4, 4}) * 0.5f);
    }
    if (const Recipe& arc = recipe["arc"])  // a radius, from one angle to another, clockwise from above
        return Arc(arc[0].Float(10), arc[1].Float() * ToRadians, arc[2].Float(360) * ToRadians,
                   recipe["width"].Float(4) / 2);
    if (const Recipe& star = recipe["star"])  // how many points, outer and inner radius
        return Grown(Star(star[0].Count(5, 2, 100), star[1].Float(10), star[2].Float(5)), round);
    if (const Recipe& letters = recipe["letters"])
        return Polygon(LetterOutlines(letters.String(), recipe["height"].Float(20)));
    if (const Recipe& all = recipe["join"]) {
        std::vector<Form> forms;
        for (std::size_t i = 0; i < all.Size(); ++i) forms.push_back(Read(all[i]));
        return Joined(std::move(forms), recipe["blend"].Float());
    }
    return nullptr;
}

// A form with its own place, copies, and what is cut from it.
Form Read(const Recipe& recipe) {
    Form form = Base(recipe, recipe["round"].Float());
    if (!form) return [](Vector2) { return 1e9f; };
    const Vector2 at = recipe["at"].Pair();
    const float turn = recipe["turn"].Float() * ToRadians, grow = recipe["grow"].Float();
    const int around = recipe["around"].Count(0, 0, 360);
    const std::string mirror = recipe["mirror"].String();
    if (turn || at != Vector2{} || grow)
        form = [form, at, cosine = std::cos(turn), sine = std::sin(turn), grow](Vector2 p) {
            p -= at;
            return form({p.x * cosine - p.y * sine, p.x * sine + p.y * cosine}) - grow;  // a positive turn is clockwise
        };
    if (mirror.find('x') != mirror.npos) form = [form](Vector2 p) { return std::min(form(p), form({-p.x, p.y})); };
    if (mirror.find('y') != mirror.npos) form = [form](Vector2 p) { return std::min(form(p), form({p.x, -p.y})); };
    if (around > 1)
        form = [form, around](Vector2 p) {
            float nearest = 1e9f;
            for (int i = 0; i < around; ++i) {
                const float angle = 2 * Pi * static_cast<float>(i) / static_cast<float>(around), c = std::cos(angle),
                            s = std::sin(angle);
                nearest = std::min(nearest, form({p.x * c - p.y * s, p.x * s + p.y * c}));
            }
            return nearest;
        };
    auto each = [](const Recipe& list, auto&& take) {
        if (list.IsRecord()) take(Read(list));
        for (std::size_t i = 0; i < list.Size(); ++i) take(Read(list[i]));
    };
    each(recipe["cut"], [&](const Form& cut) { form = [form, cut](Vector2 p) { return std::max(form(p), -cut(p)); }; });
    each(recipe["within"],
         [&](const Form& rest) { form = [form, rest](Vector2 p) { return std::max(form(p), rest(p)); }; });
    if (const float hollow = recipe["hollow"].Float())  // only a band along its edge is left
        form = [form, hollow](Vector2 p) { return std::max(form(p), -form(p) - hollow); };
    return form;
}

Color Mix(Color a, Color b, float share) { return a + (b - a) * Clamp01(share); }

// --- What a form is filled with ---

// A gradient through all colours.
Color GradientAt(const std::vector<Color>& colors, float share) {
    if (colors.size() == 1) return colors[0];
    const float place = share * static_cast<float>(colors.size() - 1);
    const std::size_t from = std::min(static_cast<std::size_t>(place), colors.size() - 2);
    return Mix(colors[from], colors[from + 1], place - static_cast<float>(from));
}

Color Lightened(Color color, float by) {  // below 0 darkened
    return Mix(color, by > 0 ? Color::White() : Color::Black(), std::abs(by)).WithAlpha(color.a);
}

// From the upper left, on an edge that is rounded.
float LightOnSlope(const Form& form, Vector2 p) {
    constexpr float step = 0.5f;
    const Vector2 slope{form({p.x + step, p.y}) - form({p.x - step, p.y}),
                        form({p.x, p.y + step}) - form({p.x, p.y - step})};
    return Dot(slope.Normalized(), Vector2{-0.35f, 0.94f});
}

float Grain(Vector2 p, float wide) {
    return Noise({p.x / wide, p.y / wide, 3}) + 0.5f * Noise({p.x / wide * 2.3f, p.y / wide * 2.3f, 9});
}

}  // namespace

Vector2 Drawing::Pen::Inside(Vector2 p) const {
    p -= At;
    const float c = std::cos(Turn), s = std::sin(Turn);
    p = Vector2{p.x * c - p.y * s, p.x * s + p.y * c} / Scale;
    return {Flip ? -p.x : p.x, p.y};
}

Drawing::Drawing(int width, int height, float density, const Reader& read)
    : _width(width),
      _height(height),
      _density(density),
      _read(read),
      _pixels(static_cast<std::size_t>(width * height), Color::Clear()) {}

std::pair<int, int> Drawing::Sides(const Recipe& recipe, float density) {
    const Vector2 size = recipe["size"].Pair({64, 64});
    auto whole = [&](float side) { return std::clamp(static_cast<int>(std::ceil(side * density)), 1, 4096); };
    return {whole(size.x), whole(size.y)};
}

std::shared_ptr<Texture> Drawing::Draw(const Recipe& recipe, float density, const Reader& read) {
    const auto [width, height] = Sides(recipe, density);
    Drawing drawing(width, height, density, read);
    drawing._within = {&recipe};
    drawing.Layers(recipe["layers"], {});
    std::vector<Color32> bytes(drawing._pixels.begin(), drawing._pixels.end());
    return std::make_shared<Texture>(drawing._width, drawing._height, std::move(bytes));
}

void Drawing::Layers(const Recipe& layers, const Pen& pen) {
    for (std::size_t i = 0; i < layers.Size(); ++i) Layer(layers[i], pen);
}

void Drawing::Layer(const Recipe& recipe, const Pen& outer) {
    const bool group = recipe.Has("layers") || recipe.Has("sprite");
    if (recipe.Has("shape")) return PlacePhotograph(recipe, outer);
    if (!group) return Fill(recipe, outer);
    Pen pen = outer;
    // The place of the group in the picture, through the outer pen.
    Vector2 at = recipe["at"].Pair() * outer.Scale;
    if (outer.Flip) at.x = -at.x;
    const float c = std::cos(outer.Turn), s = std::sin(outer.Turn);
    pen.At = outer.At + Vector2{at.x * c + at.y * s, -at.x * s + at.y * c};
    pen.Turn = outer.Turn + recipe["turn"].Float() * ToRadians * (outer.Flip ? -1.f : 1.f);
    pen.Scale = outer.Scale * recipe["scale"].Float(1);
    pen.Alpha = outer.Alpha * recipe["alpha"].Float(1);
    pen.Flip = outer.Flip != recipe["flip"].Bool();
    for (auto& [from, to] : recipe["colours"].Members())
        pen.Colors[from] = Palette::Exchanged(to.String(), outer.Colors);
    Layers(recipe["layers"], pen);
    if (const std::string used = recipe["sprite"].String(); !used.empty()) {
        const Recipe& text = _read(used);
        if (!text) return Proof::Fault("there is no drawing \"" + used + "\"");
        if (std::find(_within.begin(), _within.end(), &text) != _within.end())
            return Proof::Fault("it is made of itself, by way of \"" + used + "\"");
        text["size"], text["border"], text["pivot"], text["density"];
        _within.push_back(&text);
        Layers(text["layers"], pen);
        _within.pop_back();
    }
}

Color Drawing::Named(const std::string& text, const Pen& pen) const {
    const std::string name = Palette::Exchanged(text, pen.Colors);
    const std::optional<Color> found = Palette::Get().Find(name);
    if (!found) Proof::Fault("no colour \"" + name + "\" in the palette");
    return found.value_or(Color::White());
}

void Drawing::Cover(std::size_t pixel, Color color) {
    Color& under = _pixels[pixel];
    const float alpha = color.a + under.a * (1 - color.a);
    if (alpha <= 0) return;
    under = (color * (color.a / alpha) + under * (under.a * (1 - color.a) / alpha)).WithAlpha(alpha);
}

void Drawing::Fill(const Recipe& recipe, const Pen& pen) {
    const Form form = Read(recipe);
    std::vector<Color> fill;
    for (const std::string& color : recipe["fill"].Texts()) fill.push_back(Named(color, pen));
    const float alpha = recipe["alpha"].Float(1) * pen.Alpha, soft = recipe["soft"].Float();
    const float line = recipe["line"].Float();
    const Color ink = Named(recipe["ink"].String("dark ink"), pen);
    const Vector2 emboss = recipe["emboss"].Pair();  // how wide its edge is rounded, and how strongly lit
    const Vector2 grain = recipe["grain"].Pair();    // how strong, and how many pixels wide
    const float fade = recipe["fade"].Float(1);      // alpha at the lower edge

    // The span over which a gradient runs: what is drawn, from top to bottom.
    struct Covered {
        int Pixel;
        float Distance;
    };
    std::deque<Covered> covered;  // in blocks, since it grows to millions
    float low = 1e9f, high = -1e9f;
    auto place = [&](float x, float y) {
        return pen.Inside(Vector2{x - static_cast<float>(_width) / 2, y - static_cast<float>(_height) / 2} / _density);
    };
    auto middle = [&](int x, int y) { return place(static_cast<float>(x) + 0.5f, static_cast<float>(y) + 0.5f); };
    // "soft" spreads the edge over twice its width; else it is one pixel wide.
    const float edge = soft > 0 ? soft : 0.5f / _density;
    // Square by square: one that lies far from the edge needs no closer look.
    constexpr int side = 8;
    const float near = (side * 1.5f + 1) / _density + std::max({soft, line, emboss.x, 0.f});
    for (int block = 0, across = (_width + side - 1) / side; block < across * ((_height + side - 1) / side); ++block) {
        const int left = block % across * side, bottom = block / across * side;
        const float whole =
            form(place(static_cast<float>(left) + side / 2.f, static_cast<float>(bottom) + side / 2.f)) * pen.Scale;
        if (whole > near) continue;
        for (int y = bottom; y < std::min(bottom + side, _height); ++y)
            for (int x = left; x < std::min(left + side, _width); ++x) {
                const Vector2 p = middle(x, y);
                const float d = std::abs(whole) > near ? whole : form(p) * pen.Scale;
                if (d < 0) low = std::min(low, p.y), high = std::max(high, p.y);
                if (d < edge) covered.push_back({y * _width + x, d});
            }
    }
    for (const auto [pixel, d] : covered) {
        const float t = Clamp01(0.5f - d / (2 * edge)), cover = soft > 0 ? t * t * (3 - 2 * t) : t;
        const Vector2 p = middle(pixel % _width, pixel / _width);
        const float down = high > low ? Clamp01((high - p.y) / (high - low)) : 0;
        Color color = fill.empty() ? ink.WithAlpha(0) : GradientAt(fill, down);
        if (emboss.x > 0 && -d < emboss.x)
            color = Lightened(color, LightOnSlope(form, p) * (1 - std::max(-d, 0.f) / emboss.x) * emboss.y);
        if (grain.x > 0) color = Lightened(color, Grain(p, std::max(grain.y, 1.f)) * grain.x);
        if (line > 0) color = Mix(color.a > 0 ? color : ink.WithAlpha(0), ink, Clamp01((d + line) * _density + 0.5f));
        Cover(static_cast<std::size_t>(pixel), color.WithAlpha(color.a * cover * alpha * (1 + (fade - 1) * down)));
    }
}

void Drawing::PlacePhotograph(const Recipe& recipe, const Pen& pen) {
    const Vector2 size =
        recipe["fit"].Pair({static_cast<float>(_width) / _density, static_cast<float>(_height) / _density}) * pen.Scale;
    const auto shape = Shape::Borrow(recipe["shape"].String());
    Photo photo;
    photo.Width = std::clamp(static_cast<int>(size.x * _density), 1, 8192);
    photo.Height = std::clamp(static_cast<int>(size.y * _density), 1, 8192);
    photo.Turn = recipe["turn"].Vector(shape->IconTurn());
    photo.View = recipe["view"].Vector(photo.View);
    const Vector2 at = recipe["at"].Pair(),
                  middle = Vector2{static_cast<float>(photo.Width), static_cast<float>(photo.Height)} * 0.5f;
    const bool flip = recipe["flip"].Bool();
    auto inPhoto = [&](float x, float y) {
        const Vector2 point =
            (pen.Inside(Vector2{x - static_cast<float>(_width) / 2, y - static_cast<float>(_height) / 2} / _density) -
             at) *
            (pen.Scale * _density);
        return Vector2{flip ? -point.x : point.x, point.y} + middle;
    };
    // Only what falls into the picture is taken.
    Vector2 least = middle * 2, most;
    for (const float x : {0.f, static_cast<float>(_width)})
        for (const float y : {0.f, static_cast<float>(_height)}) {
            const Vector2 corner = inPhoto(x, y);
            least = {std::min(least.x, corner.x), std::min(least.y, corner.y)};
            most = {std::max(most.x, corner.x), std::max(most.y, corner.y)};
        }
    photo.Left = std::max(0, static_cast<int>(least.x)), photo.Low = std::max(0, static_cast<int>(least.y));
    photo.Right = std::min(photo.Width, static_cast<int>(std::ceil(most.x)));
    photo.Top = std::min(photo.Height, static_cast<int>(std::ceil(most.y)));
    if (photo.Right <= photo.Left || photo.Top <= photo.Low) return;
    photo.Rim = recipe["rim"].Float() * _density;
    if (photo.Right - photo.Left > 400) photo.Threads = 8, photo.Samples = 2;
    const auto picture = Photograph(*shape, photo);
    const float alpha = pen.Alpha * recipe["alpha"].Float(1);
    const bool turned = pen.Turn != 0;  // then its pixels lie between those of the picture
    for (int y = 0; y < _height; ++y)
        for (int x = 0; x < _width; ++x) {
            Vector2 place = inPhoto(static_cast<float>(x) + 0.5f, static_cast<float>(y) + 0.5f);
            if (turned) place -= {0.5f, 0.5f};
            const float left = std::floor(place.x), low = std::floor(place.y);
            Color sum = Color::Clear();
            for (const int i : {0, 1, 2, 3}) {
                const int u = static_cast<int>(left) + i % 2, v = static_cast<int>(low) + i / 2;
                const float share =
                    turned ? (i % 2 ? place.x - left : 1 - place.x + left) * (i / 2 ? place.y - low : 1 - place.y + low)
                           : i == 0;
                if (share <= 0 || u < photo.Left || v < photo.Low || u >= photo.Right || v >= photo.Top) continue;
                const Color color = picture->Pixel(u - photo.Left, v - photo.Low);
                sum = sum + (color * (color.a * share)).WithAlpha(color.a * share);
            }
            if (sum.a > 0)
                Cover(static_cast<std::size_t>(y * _width + x), (sum * (1 / sum.a)).WithAlpha(sum.a * alpha));
        }
}

}  // namespace engine
