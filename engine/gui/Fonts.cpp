/*
 * Finds for each letter the first installed face of a fixed chain that has it, joins letters with
 * HarfBuzz and draws them with FreeType into an atlas. Shape cuts text into stretches of one face
 * and script and reports face and glyph numbers, which Draw takes to give pictures. Both go
 * through FaceAt, where a number is twice the place in the chain, plus one for bold. Faces,
 * letters and pictures are kept once looked up, failures included.
 */
#include "engine/gui/Fonts.h"

#include "engine/container/Container.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_OUTLINE_H
#include FT_STROKER_H
#include FT_GLYPH_H
#include <hb-ot.h>

#include <cmath>

namespace engine {
namespace {

struct FaceName {
    const char *Regular, *Bold;
    int Index = 0;
};
// The first that has a letter writes it. Symbols come last: they hold plain letters too.
constexpr FaceName Chain[] = {
    {"truetype/noto/NotoSans-Regular.ttf", "truetype/noto/NotoSans-Bold.ttf"},
    {"truetype/noto/NotoSansThai-Regular.ttf", "truetype/noto/NotoSansThai-Bold.ttf"},
    {"truetype/noto/NotoSansDevanagari-Regular.ttf", "truetype/noto/NotoSansDevanagari-Bold.ttf"},
    {"opentype/noto/NotoSansCJK-Regular.ttc", "opentype/noto/NotoSansCJK-Bold.ttc", 2},
    {"truetype/noto/NotoSansHebrew-Regular.ttf", "truetype/noto/NotoSansHebrew-Bold.ttf"},
    {"truetype/noto/NotoSansArabic-Regular.ttf", "truetype/noto/NotoSansArabic-Bold.ttf"},
    {"truetype/noto/NotoSansArmenian-Regular.ttf", "truetype/noto/NotoSansArmenian-Bold.ttf"},
    {"truetype/noto/NotoSansGeorgian-Regular.ttf", "truetype/noto/NotoSansGeorgian-Bold.ttf"},
    {"truetype/noto/NotoSansBengali-Regular.ttf", "truetype/noto/NotoSansBengali-Bold.ttf"},
    {"truetype/noto/NotoSansTamil-Regular.ttf", "truetype/noto/NotoSansTamil-Bold.ttf"},
    {"truetype/noto/NotoSansMath-Regular.ttf", "truetype/noto/NotoSansMath-Regular.ttf"},
    {"truetype/noto/NotoSansSymbols-Regular.ttf", "truetype/noto/NotoSansSymbols-Bold.ttf"},
    {"truetype/noto/NotoSansSymbols2-Regular.ttf", "truetype/noto/NotoSansSymbols2-Regular.ttf"},
};

FT_Library Library() {
    static const FT_Library library = [] {
        FT_Library made = nullptr;
        FT_Init_FreeType(&made);
        return made;
    }();
    return library;
}

}  // namespace

// One file opened for both libraries, which share the bytes in the blob. The font is set last, so
// a font that isn't null tells that the steps before it succeeded; FaceAt tests just that.
struct Fonts::Face {
    explicit Face(const FaceName& name, bool bold) {
        const std::string path = std::string("/usr/share/fonts/") + (bold ? name.Bold : name.Regular);
        blob = hb_blob_create_from_file_or_fail(path.c_str());
        if (!blob) return;
        unsigned length = 0;
        const char* bytes = hb_blob_get_data(blob, &length);
        if (FT_New_Memory_Face(Library(), reinterpret_cast<const FT_Byte*>(bytes), length, name.Index, &face)) return;
        hb_face_t* shapes = hb_face_create(blob, name.Index);
        em = 1.f / static_cast<float>(hb_face_get_upem(shapes));
        font = hb_font_create(shapes);
        hb_face_destroy(shapes);
    }
    // FreeType reads a memory face from the caller's bytes without copying them, so the blob goes
    // last.
    ~Face() {
        if (font) hb_font_destroy(font);
        if (face) FT_Done_Face(face);
        if (blob) hb_blob_destroy(blob);
    }
    bool Has(char32_t letter) const {
        hb_codepoint_t glyph;
        return hb_font_get_nominal_glyph(font, letter, &glyph);
    }

    hb_blob_t* blob = nullptr;
    FT_Face face = nullptr;
    hb_font_t* font = nullptr;
    float em = 1;
};

Fonts::Fonts(World& world) : System(world), _faces(std::size(Chain) * 2) {}
Fonts::~Fonts() = default;

Fonts::Face* Fonts::FaceAt(std::size_t index) {
    auto& face = _faces[index];
    // Number 7 is entry 3 of the chain in bold. A face that failed to open is kept as well, so its
    // file isn't tried again at each call.
    if (!face) face = std::make_unique<Face>(Chain[index / 2], index % 2);
    return face->font ? face.get() : nullptr;
}

std::uint16_t Fonts::FaceFor(char32_t letter, bool bold, std::uint16_t last) {
    // Marks and joiners belong to the letter before them.
    const auto kind = hb_unicode_general_category(hb_unicode_funcs_get_default(), letter);
    const bool joins = kind == HB_UNICODE_GENERAL_CATEGORY_NON_SPACING_MARK ||
                       kind == HB_UNICODE_GENERAL_CATEGORY_SPACING_MARK || kind == HB_UNICODE_GENERAL_CATEGORY_FORMAT;
    // The face before keeps a mark it can draw, and the zero width joiner even if it lacks it,
    // because a change of face would cut the stretch and the signs couldn't join.
    if (joins)
        if (const Face* face = FaceAt(last); face && (face->Has(letter) || letter == 0x200D)) return last;

    // Stays 0, the first face, when no face has the letter. Only regular faces are searched; the
    // bold number is one higher and is used if that face opens.
    auto [known, fresh] = _known.try_emplace(letter, 0);
    if (fresh)
        for (std::size_t i = 0; i < std::size(Chain); ++i)
            if (const Face* face = FaceAt(i * 2); face && face->Has(letter)) {
                known->second = static_cast<std::uint16_t>(i * 2);
                break;
            }
    const std::uint16_t boldOne = known->second + 1;
    return bold && FaceAt(boldOne) ? boldOne : known->second;
}

// Chinese, Japanese and Korean write the same signs a little differently.
static hb_language_t LanguageOf(std::u32string_view text) {
    static const hb_language_t chinese = hb_language_from_string("zh-hans", -1),
                               japanese = hb_language_from_string("ja", -1), korean = hb_language_from_string("ko", -1);
    for (const char32_t letter : text) {
        // One kana or Hangul syllable settles it for the whole text; Chinese signs alone count as
        // Chinese.
        if (letter >= 0x3040 && letter < 0x3100) return japanese;
        if (letter >= 0xAC00 && letter < 0xD7A4) return korean;
    }
    return chinese;
}

void Fonts::Shape(std::u32string_view text, std::size_t from, std::size_t to, bool bold, std::vector<Glyph>& glyphs) {
    static_assert(sizeof(char32_t) == sizeof(std::uint32_t));
    hb_unicode_funcs_t* unicode = hb_unicode_funcs_get_default();
    hb_buffer_t* buffer = hb_buffer_create();
    std::uint16_t last = 0;
    while (from < to) {
        // A stretch of one face and one script.
        const std::uint16_t index = FaceFor(text[from], bold, last);
        hb_script_t script = HB_SCRIPT_COMMON;
        std::size_t end = from;
        // The first letter never breaks the loop, so a stretch has at least one and the outer loop
        // moves on. Spaces, digits and many marks have no script of their own and join any
        // stretch; the first letter with one sets the script.
        for (; end < to; ++end) {
            if (end > from && FaceFor(text[end], bold, index) != index) break;
            const hb_script_t own = hb_unicode_script(unicode, text[end]);
            if (own == HB_SCRIPT_COMMON || own == HB_SCRIPT_INHERITED || own == script) continue;
            if (script != HB_SCRIPT_COMMON) break;
            script = own;
        }
        last = index;
        if (Face* face = FaceAt(index)) {
            hb_buffer_clear_contents(buffer);
            // The whole text goes in with a window on it, so that HarfBuzz sees the neighbours
            // outside the stretch and its clusters count from the start of the text.
            hb_buffer_add_utf32(buffer, reinterpret_cast<const std::uint32_t*>(text.data()),
                                static_cast<int>(text.size()), static_cast<unsigned>(from),
                                static_cast<int>(end - from));
            hb_buffer_set_direction(buffer, HB_DIRECTION_LTR);
            hb_buffer_set_script(buffer, script);
            if (script == HB_SCRIPT_HAN) hb_buffer_set_language(buffer, LanguageOf(text));
            hb_shape(face->font, buffer, nullptr, 0);
            unsigned count = 0;
            const hb_glyph_info_t* info = hb_buffer_get_glyph_infos(buffer, &count);
            const hb_glyph_position_t* place = hb_buffer_get_glyph_positions(buffer, &count);
            for (unsigned i = 0; i < count; ++i)
                glyphs.push_back(
                    {index, info[i].codepoint, info[i].cluster, place[i].x_advance * face->em,
                     Vector2{static_cast<float>(place[i].x_offset), static_cast<float>(place[i].y_offset)} * face->em});
        }
        from = end;
    }
    hb_buffer_destroy(buffer);
}

const Fonts::Picture& Fonts::Draw(std::uint16_t index, std::uint32_t glyph, float pixels, float shift, float outline) {
    // Sizes to a quarter pixel, places to a quarter, outlines to an eighth.
    const auto size = static_cast<std::uint64_t>(std::clamp(pixels, 1.f, 500.f) * 4 + 0.5f);
    const std::uint64_t quarter = pixels < 40 ? static_cast<std::uint64_t>(shift * 4 + 0.5f) & 3 : 0;
    const auto fat = static_cast<std::uint64_t>(std::clamp(outline, 0.f, 30.f) * 8 + 0.5f);
    // The parts must not overlap: 24 bits for the glyph, 8 for the face, 12 for the size, which is
    // at most 2000, 4 for the shift, and the rest for the outline, at most 240. A size of 16.1
    // pixels counts as 64 quarters.
    const std::uint64_t key =
        std::uint64_t(glyph) | std::uint64_t(index) << 24 | size << 32 | quarter << 44 | fat << 48;
    // The entry is made before anything can fail, so a glyph that can't be drawn stays blank and
    // isn't tried again. References into an unordered_map survive later insertions, so the one
    // returned stays good.
    auto [found, fresh] = _pictures.try_emplace(key);
    Picture& picture = found->second;
    Face* face = fresh ? FaceAt(index) : nullptr;
    if (!face) return picture;

    // FreeType counts in 64ths, so a quarter pixel is 16: size 64 gives 1024, or 16 pixels. At 72
    // dots per inch a point is a pixel.
    FT_Set_Char_Size(face->face, 0, static_cast<FT_F26Dot6>(size * 16), 72, 72);
    // Light hinting sets the heights of small letters on whole pixels and leaves their widths alone.
    if (FT_Load_Glyph(face->face, glyph,
                      FT_LOAD_NO_BITMAP | (pixels < 40 ? FT_LOAD_TARGET_LIGHT : FT_LOAD_NO_HINTING)) ||
        face->face->glyph->format != FT_GLYPH_FORMAT_OUTLINE)
        return picture;
    FT_Outline_Translate(&face->face->glyph->outline, static_cast<FT_Pos>(quarter * 16), 0);
    FT_Glyph drawn = nullptr;
    FT_Get_Glyph(face->face->glyph, &drawn);
    if (fat) {
        FT_Stroker stroker = nullptr;
        FT_Stroker_New(Library(), &stroker);
        FT_Stroker_Set(stroker, static_cast<FT_Fixed>(fat * 8), FT_STROKER_LINECAP_ROUND, FT_STROKER_LINEJOIN_ROUND, 0);
        FT_Glyph_StrokeBorder(&drawn, stroker, false, true);
        FT_Stroker_Done(stroker);
    }
    if (!FT_Glyph_To_Bitmap(&drawn, FT_RENDER_MODE_NORMAL, nullptr, true)) {
        const auto* bitmap = reinterpret_cast<FT_BitmapGlyph>(drawn);
        const int width = static_cast<int>(bitmap->bitmap.width), height = static_cast<int>(bitmap->bitmap.rows);
        if (width && height) {
            std::vector<Color32> rows(static_cast<std::size_t>(width) * height);
            // The bitmap's rows run from the top and those for the atlas from the bottom: of 10
            // rows, row 0 goes to row 9.
            for (int y = 0; y < height; ++y)
                for (int x = 0; x < width; ++x)
                    rows[static_cast<std::size_t>(height - 1 - y) * width + x].a =
                        bitmap->bitmap.buffer[y * bitmap->bitmap.pitch + x];
            const TextureSpot spot = _atlas.Add(width, height, rows.data());
            const float across = static_cast<float>(spot.Page->Width()), up = static_cast<float>(spot.Page->Height());
            // FreeType gives the top edge above the baseline; less the height it is the lower
            // edge. A top of 12 and a height of 15 give -3, for a letter that reaches below the
            // line.
            picture = {spot.Page,
                       {spot.X / across, spot.Y / up, width / across, height / up},
                       {static_cast<float>(bitmap->left), static_cast<float>(bitmap->top - height)},
                       {static_cast<float>(width), static_cast<float>(height)}};
        }
    }
    FT_Done_Glyph(drawn);
    return picture;
}

}  // namespace engine

SYSTEM(engine::Fonts)
