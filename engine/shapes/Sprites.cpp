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
#include <optional>
#include <utility>

namespace engine {
namespace {

constexpr float drawnDensity = 2, iconSide = 128, iconDensity = 1.25f;

struct Picture {
    std::shared_ptr<Texture> Pixels;  // none: no such sprite
    std::vector<Color32> Framed;      // the same for a page; none for a large one, which stays alone
    std::uint64_t Hash = 0;
};

float DensityOf(const Recipe& recipe) { return recipe ? recipe["density"].Float(drawnDensity) : iconDensity; }
constexpr int iconPixels = static_cast<int>(iconSide * iconDensity);

// On any thread.
Picture Make(const std::string& name) {
    const Proof proof("the sprite " + name);
    RecipeBook book;
    Picture picture;
    const Recipe& recipe = book.Sprite(name);
    if (!recipe && !book.Shape(name)) return picture;
    picture.Hash = book.Hash();
    if (const auto kept = workshop::Kept("sprites", book.Hash())) picture.Pixels = Texture::FromBytes(*kept);
    if (picture.Pixels) return picture;
    if (recipe) {
        picture.Pixels = Drawing::Draw(recipe, DensityOf(recipe),
                                       [&](const std::string& other) -> const Recipe& { return book.Sprite(other); });
        recipe["border"], recipe["pivot"];  // LoadSprite reads them
        book.ReportUnread("sprites");
    } else {
        const auto shape = Shape::Borrow(name);
        Photo photo;
        photo.Width = photo.Height = iconPixels;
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
    void Prepare() {
        std::lock_guard lock(_mutex);
        if (!_isTaken && !_picture) _picture = Framed();
    }
    // From the disk it is soon read; here it waits only if the disk doesn't take it.
    void Keep() {
        std::lock_guard lock(_mutex);
        if (_isTaken || _picture) return;
        Picture made = Framed();
        if (!workshop::IsKept("sprites", made.Hash)) _picture = std::move(made);
    }
    Picture Take() {  // once
        std::lock_guard lock(_mutex);
        _isTaken = true;
        auto made = std::exchange(_picture, std::nullopt);
        return made ? std::move(*made) : Framed();
    }

private:
    Picture Framed() const {
        Picture picture = Make(_name);
        const auto& pixels = picture.Pixels;
        if (pixels && std::max(pixels->Width(), pixels->Height()) <= 600)
            picture.Framed = Atlas::Framed(pixels->Width(), pixels->Height(), pixels->Pixels().data());
        return picture;
    }
    const std::string _name;
    std::mutex _mutex;
    bool _isTaken = false;
    std::optional<Picture> _picture;
};

// What PrepareSprite has begun. Only the game's thread asks.
std::map<std::string, std::shared_ptr<Coming>>& Begun() {
    static auto& begun = *new std::map<std::string, std::shared_ptr<Coming>>;
    return begun;
}

// On the game's thread: all share few textures, so that an interface is drawn in few calls.
TextureSpot Pack(Picture picture) {
    static Atlas& pages = *new Atlas;
    static auto& packed = *new std::map<std::uint64_t, TextureSpot>;  // what lies on a page never leaves it
    if (!picture.Pixels) return {};
    if (const auto known = packed.find(picture.Hash); known != packed.end()) return known->second;
    const int width = picture.Pixels->Width(), height = picture.Pixels->Height();
    if (!picture.Framed.empty()) return packed[picture.Hash] = pages.Add(width, height, std::move(picture.Framed));
    const auto own = Texture::Page(width, height);  // goes with its last holder
    own->Write(0, 0, width, height, std::move(picture.Pixels->Pixels()));
    return {own};
}

}  // namespace

void PrepareSprite(const std::string& name) {
    auto coming = std::make_shared<Coming>(name);
    if (Begun().emplace(workshop::Path("sprites", name), coming).second)
        workshop::Later([coming] { coming->Prepare(); });
}

std::shared_ptr<Sprite> LoadSprite(const std::string& name) {
    RecipeBook book;
    const Recipe& recipe = book.Sprite(name);
    if (!recipe && !book.Shape(name)) return nullptr;
    auto sprite = std::make_shared<Sprite>();
    sprite->Name = name.substr(name.rfind('/') + 1);  // without a folder: npos + 1 is 0
    sprite->Density = DensityOf(recipe);
    const auto [width, height] = recipe ? Drawing::Sides(recipe, sprite->Density) : std::pair(iconPixels, iconPixels);
    sprite->Size = Vector2{static_cast<float>(width), static_cast<float>(height)} / sprite->Density;
    sprite->Pivot = recipe["pivot"].Pair(sprite->Pivot);
    const Recipe& border = recipe["border"];  // one for all sides, or left, bottom, right and top
    const float all = border.Float();
    sprite->Border = border.IsList()
                         ? Vector4{border[0].Float(), border[1].Float(), border[2].Float(), border[3].Float()}
                         : Vector4{all, all, all, all};

    auto begun = Begun().extract(workshop::Path("sprites", name));
    const auto coming = begun ? begun.mapped() : std::make_shared<Coming>(name);
    if (!begun && !workshop::IsKept("sprites", book.Hash())) workshop::Later([coming] { coming->Keep(); });
    sprite->Bring = [coming] { return Pack(coming->Take()); };
    return sprite;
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
