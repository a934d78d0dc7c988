#include "engine/shapes/Letters.h"

#include "engine/core/Log.h"
#include "engine/core/Text.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_OUTLINE_H

namespace engine {
namespace {

struct Tracer {
    std::vector<std::vector<Vector2>> Lines;
    Vector2 Pen;  // where the letter begins

    static Vector2 At(const FT_Vector* point) { return {static_cast<float>(point->x), static_cast<float>(point->y)}; }
    void To(Vector2 point) { Lines.back().push_back(Pen + point); }
    Vector2 Last() const { return Lines.back().back() - Pen; }
};

constexpr int steps = 8;  // of each curve

constexpr FT_Outline_Funcs trace = {
    [](const FT_Vector* to, void* tracer) {
        static_cast<Tracer*>(tracer)->Lines.emplace_back();
        static_cast<Tracer*>(tracer)->To(Tracer::At(to));
        return 0;
    },
    [](const FT_Vector* to, void* tracer) {
        static_cast<Tracer*>(tracer)->To(Tracer::At(to));
        return 0;
    },
    [](const FT_Vector* pull, const FT_Vector* to, void* tracer) {
        auto& line = *static_cast<Tracer*>(tracer);
        const Vector2 a = line.Last(), b = Tracer::At(pull), c = Tracer::At(to);
        for (int i = 1; i <= steps; ++i) {
            const float t = static_cast<float>(i) / steps, s = 1 - t;
            line.To(a * (s * s) + b * (2 * s * t) + c * (t * t));
        }
        return 0;
    },
    [](const FT_Vector* first, const FT_Vector* second, const FT_Vector* to, void* tracer) {
        auto& line = *static_cast<Tracer*>(tracer);
        const Vector2 a = line.Last(), b = Tracer::At(first), c = Tracer::At(second), d = Tracer::At(to);
        for (int i = 1; i <= steps; ++i) {
            const float t = static_cast<float>(i) / steps, s = 1 - t;
            line.To(a * (s * s * s) + b * (3 * s * s * t) + c * (3 * s * t * t) + d * (t * t * t));
        }
        return 0;
    },
    0,
    0};

}  // namespace

std::vector<std::vector<Vector2>> LetterOutlines(const std::string& text, float height) {
    FT_Library library = nullptr;  // one for each call: sprites are drawn on many threads
    FT_Face face = nullptr;
    Tracer tracer;
    if (FT_Init_FreeType(&library)) return {};
    if (FT_New_Face(library, "/usr/share/fonts/truetype/noto/NotoSans-Bold.ttf", 0, &face)) {
        LogWarning("The face for letters in sprites isn't installed");
    } else {
        for (std::size_t at = 0; at < text.size();) {
            if (FT_Load_Char(face, NextCharacter(text, at), FT_LOAD_NO_SCALE)) continue;
            FT_Outline_Decompose(&face->glyph->outline, &trace, &tracer);
            tracer.Pen.x += static_cast<float>(face->glyph->advance.x);
        }
        const float capital = static_cast<float>(face->units_per_EM) * 0.714f, scale = height / capital;
        for (auto& line : tracer.Lines)
            for (Vector2& point : line) point = (point - Vector2{tracer.Pen.x / 2, capital / 2}) * scale;
        FT_Done_Face(face);
    }
    FT_Done_FreeType(library);
    return std::move(tracer.Lines);
}

}  // namespace engine
