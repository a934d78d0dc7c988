#include "engine/shapes/Sprites.h"

#include "engine/core/Log.h"
#include "engine/render/Atlas.h"
#include "engine/scene/Resources.h"
#include "engine/shapes/Drawing.h"
#include "engine/shapes/Photograph.h"
#include "engine/shapes/RecipeBook.h"
#include "engine/shapes/Workshop.h"

#include <filesystem>
#include <map>
#include <mutex>

namespace engine {
namespace {

constexpr float drawnDensity = 2, iconSide = 128, iconDensity = 1.25f;

struct Picture {
    std::shared_ptr<Texture> Pixels;  // none: no such sprite
    std::vector<Color32> Framed;      // the same for a page; none for a large one, which stays alone
    std::uint64_t Hash = 0;
    Vector2 Pivot{0.5f, 0.5f};
    Vector4 Border;
    float Density = 1;
};

// On any thread.
Picture Make(const std::string& name) {
    const Proof proof("the sprite " + name);
    RecipeBook book;
    Picture picture;
    const Recipe& recipe = book.Sprite(name);
    if (!recipe && !book.Shape(name)) return picture;
    picture.Hash = book.Hash();
    picture.Density = recipe ? recipe["density"].Float(drawnDensity) : iconDensity;
    picture.Pivot = recipe["pivot"].Pair(picture.Pivot);
    const Recipe& border = recipe["border"];  // one for all sides, or left, bottom, right and top
    const float all = border.Float();
    picture.Border = border.IsList()
                         ? Vector4{border[0].Float(), border[1].Float(), border[2].Float(), border[3].Float()}
                         : Vector4{all, all, all, all};
    if (const auto kept = workshop::Kept("sprites", book.Hash())) picture.Pixels = Texture::FromBytes(*kept);
    if (picture.Pixels) return picture;
    if (recipe) {
        picture.Pixels = Drawing::Draw(recipe, picture.Density,
                                       [&](const std::string& other) -> const Recipe& { return book.Sprite(other); });
        book.ReportUnread("sprites");
    } else {
        const auto shape = Shape::Borrow(name);
        Photo photo;
        photo.Width = photo.Height = static_cast<int>(iconSide * iconDensity);
        photo.Turn = shape->IconTurn();
        photo.Rim = static_cast<float>(photo.Height) / 90;
        picture.Pixels = Photograph(*shape, photo);
    }
    if (proof.Clean()) workshop::Keep("sprites", book.Hash(), picture.Pixels->ToPng());
    return picture;
}

// One that will be shown: whoever comes first makes it, on the game's thread or another one.
class Coming final {
public:
    explicit Coming(std::string name) : _name(std::move(name)) {}
    Picture& Get() {
        std::call_once(_once, [this] {
            _picture = Make(_name);
            const auto& pixels = _picture.Pixels;
            if (pixels && std::max(pixels->Width(), pixels->Height()) <= 600)
                _picture.Framed = Atlas::Framed(pixels->Width(), pixels->Height(), pixels->Pixels().data());
        });
        return _picture;
    }

private:
    const std::string _name;
    std::once_flag _once;
    Picture _picture;
};

// What PrepareSprite has begun. Only the game's thread asks.
std::map<std::string, std::shared_ptr<Coming>>& Begun() {
    static auto& begun = *new std::map<std::string, std::shared_ptr<Coming>>;
    return begun;
}

// On the game's thread: all share few textures, so that an interface is drawn in few calls.
std::shared_ptr<Sprite> Pack(const std::string& name, Picture& picture) {
    static Atlas& pages = *new Atlas;
    static auto& packed = *new std::map<std::uint64_t, Sprite>;  // what lies on a page never leaves it
    if (!picture.Pixels) return nullptr;
    std::string own = name.substr(name.rfind('/') + 1);  // without a folder: npos + 1 is 0
    if (const auto known = packed.find(picture.Hash); known != packed.end()) {
        auto sprite = std::make_shared<Sprite>(known->second);
        sprite->Name = std::move(own);
        return sprite;
    }
    const int width = picture.Pixels->Width(), height = picture.Pixels->Height();
    const bool large = picture.Framed.empty();  // goes with its last holder
    Atlas::Spot spot;
    if (large) {
        spot.Page = Texture::Page(width, height);
        spot.Page->Write(0, 0, width, height, std::move(picture.Pixels->Pixels()));
    } else {
        spot = pages.Add(width, height, std::move(picture.Framed));
    }
    auto sprite = Sprite::Whole(std::move(spot.Page), std::move(own));
    sprite->Pivot = picture.Pivot;
    sprite->Border = picture.Border;
    sprite->Density = picture.Density;
    sprite->Area = {static_cast<float>(spot.X) / picture.Density, static_cast<float>(spot.Y) / picture.Density,
                    static_cast<float>(width) / picture.Density, static_cast<float>(height) / picture.Density};
    if (!large) packed.emplace(picture.Hash, *sprite);
    return sprite;
}

}  // namespace

void PrepareSprite(const std::string& name) {
    auto coming = std::make_shared<Coming>(name);
    if (Begun().emplace(workshop::Path("sprites", name), coming).second) workshop::Later([coming] { coming->Get(); });
}

std::shared_ptr<Sprite> LoadSprite(const std::string& name) {
    auto begun = Begun().extract(workshop::Path("sprites", name));
    return Pack(name, (begun ? begun.mapped() : std::make_shared<Coming>(name))->Get());
}

std::shared_ptr<Texture> DrawSprite(const std::string& name) { return Make(name).Pixels; }

// So that nobody waits when it is first shown. Only a first start finds something to make.
static void KeepSprite(const std::string& name) {
    workshop::InSpareTime([name] {
        RecipeBook book;
        if ((book.Sprite(name) || book.Shape(name)) && !workshop::IsKept("sprites", book.Hash())) Make(name);
    });
}

SpriteAtlas::SpriteAtlas(const std::vector<Entry>& entries) {
    for (const Entry& entry : entries) {
        if (!_slots.emplace(entry.Name, Slot{entry.Source, nullptr}).second) continue;
        if (_first.empty()) _first = entry.Name;
        KeepSprite(entry.Source);
    }
}

std::shared_ptr<Sprite> SpriteAtlas::First() const { return Find(_first); }

std::shared_ptr<Sprite> SpriteAtlas::Find(std::string_view name) const {
    const auto slot = _slots.find(name);
    if (slot == _slots.end()) return nullptr;
    std::shared_ptr<Sprite>& sprite = slot->second.Made;
    if (!sprite && (sprite = LoadSprite(slot->second.Source))) sprite->Name = name;
    return sprite;
}

void SpriteAtlas::Prepare(std::string_view name) const {
    const auto slot = _slots.find(name);
    if (slot != _slots.end() && !slot->second.Made) PrepareSprite(slot->second.Source);
}

std::shared_ptr<SpriteAtlas> SpriteAtlas::Load(const std::string& name) {
    const std::optional<std::string> text = workshop::Read("atlases", name);
    if (!text) return nullptr;
    const Recipe recipe = Recipe::Parse(*text, workshop::Path("atlases", name));
    std::vector<Entry> entries;
    auto add = [&](const std::string& shown, const std::string& source) {
        entries.push_back({shown.substr(shown.rfind('/') + 1), source});
    };
    auto addNamed = [&](const std::string& shown, const std::string& source) {
        if (workshop::Read("sprites", source) || workshop::Read("shapes", source))
            add(shown, source);
        else
            LogWarning("atlas " + name + ": there is no sprite called \"" + source + "\"");
    };
    for (std::size_t i = 0; i < recipe.Size(); ++i) {
        const Recipe& entry = recipe[i];
        for (auto& [shown, source] : entry.Members()) addNamed(shown, source.String());  // {"axe_big": "Tools/BigAxe"}
        const std::string source = entry.String();
        if (!source.ends_with("/*")) {
            if (!source.empty()) addNamed(source, source);
            continue;
        }
        for (const char* kind : {"sprites", "shapes"})
            for (const std::string& each : workshop::List(kind, source.substr(0, source.size() - 2))) add(each, each);
    }
    return std::make_shared<SpriteAtlas>(entries);
}

}  // namespace engine

RESOURCE(engine::Sprite, [](engine::Resources&, const std::string& name) { return engine::LoadSprite(name); })
RESOURCE(engine::SpriteAtlas,
         [](engine::Resources&, const std::string& name) { return engine::SpriteAtlas::Load(name); })
