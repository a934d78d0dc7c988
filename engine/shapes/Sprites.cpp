#include "engine/shapes/Sprites.h"

#include "engine/core/Log.h"
#include "engine/render/Atlas.h"
#include "engine/scene/Resources.h"
#include "engine/shapes/Drawing.h"
#include "engine/shapes/Photograph.h"
#include "engine/shapes/RecipeBook.h"
#include "engine/shapes/Workshop.h"

#include <filesystem>
#include <future>
#include <map>
#include <set>

namespace engine {
namespace {

constexpr float drawnDensity = 2, iconSide = 128, iconDensity = 1.25f;

struct Picture {
    std::shared_ptr<Texture> Pixels;  // none: no such sprite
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
        const auto shape = Shape::Get(name);
        Photo photo;
        photo.Width = photo.Height = static_cast<int>(iconSide * iconDensity);
        photo.Turn = shape->IconTurn();
        photo.Rim = static_cast<float>(photo.Height) / 90;
        picture.Pixels = Photograph(*shape, photo);
    }
    if (proof.Clean()) workshop::Keep("sprites", book.Hash(), picture.Pixels->ToPng());
    return picture;
}

// What PrepareSprite has begun. Only the game's thread asks.
std::map<std::string, std::future<Picture>>& Begun() {
    static auto& begun = *new std::map<std::string, std::future<Picture>>;
    return begun;
}

// On the game's thread: all share few textures, so that an interface is drawn in few calls.
std::shared_ptr<Sprite> Pack(const std::string& name, const Picture& picture) {
    static Atlas& pages = *new Atlas;
    if (!picture.Pixels) return nullptr;
    std::string own = name.substr(name.rfind('/') + 1);  // without a folder: npos + 1 is 0
    const bool large = picture.Pixels->Width() > 600 || picture.Pixels->Height() > 600;  // goes with its last holder
    auto sprite =
        large ? Sprite::Whole(picture.Pixels, std::move(own)) : pages.AddSprite(std::move(own), *picture.Pixels);
    sprite->Pivot = picture.Pivot;
    sprite->Border = picture.Border;
    sprite->Density = picture.Density;
    const Rect area = sprite->Area;
    sprite->Area = {area.x / picture.Density, area.y / picture.Density, area.width / picture.Density,
                    area.height / picture.Density};
    return sprite;
}

}  // namespace

void PrepareSprite(const std::string& name) {
    auto work = std::make_shared<std::packaged_task<Picture()>>([name] { return Make(name); });
    if (Begun().emplace(workshop::Path("sprites", name), work->get_future()).second)
        workshop::Later([work] { (*work)(); });
}

std::shared_ptr<Sprite> LoadSprite(const std::string& name) {
    auto begun = Begun().extract(workshop::Path("sprites", name));
    return Pack(name, begun ? begun.mapped().get() : Make(name));
}

SpriteAtlas::SpriteAtlas(std::vector<std::shared_ptr<Sprite>> sprites) : _sprites(std::move(sprites)) {
    std::set<std::string_view> names;
    std::erase_if(_sprites,
                  [&](const std::shared_ptr<Sprite>& sprite) { return !sprite || !names.insert(sprite->Name).second; });
}

std::shared_ptr<SpriteAtlas> SpriteAtlas::Load(const std::string& name) {
    const std::optional<std::string> text = workshop::Read("atlases", name);
    if (!text) return nullptr;
    const Recipe recipe = Recipe::Parse(*text, workshop::Path("atlases", name));
    std::vector<std::pair<std::string, std::string>> entries;  // the name that it shows, and its text's
    auto add = [&](const std::string& shown, const std::string& source) {
        entries.emplace_back(shown.substr(shown.rfind('/') + 1), source);
        PrepareSprite(source);
    };
    for (std::size_t i = 0; i < recipe.Size(); ++i) {
        const Recipe& entry = recipe[i];
        for (auto& [shown, source] : entry.Members()) add(shown, source.String());  // {"axe_big": "Tools/BigAxe"}
        const std::string source = entry.String();
        if (!source.ends_with("/*")) {
            if (!source.empty()) add(source, source);
            continue;
        }
        for (const char* kind : {"sprites", "shapes"})
            for (const std::string& each : workshop::List(kind, source.substr(0, source.size() - 2))) add(each, each);
    }
    std::vector<std::shared_ptr<Sprite>> sprites;
    for (auto& [shown, source] : entries) {
        sprites.push_back(LoadSprite(source));
        if (sprites.back())
            sprites.back()->Name = shown;
        else
            LogWarning("atlas " + name + ": there is no sprite called \"" + source + "\"");
    }
    return std::make_shared<SpriteAtlas>(std::move(sprites));
}

std::shared_ptr<Sprite> SpriteAtlas::Find(std::string_view name) const {
    for (const std::shared_ptr<Sprite>& sprite : _sprites)
        if (sprite->Name == name) return sprite;
    return nullptr;
}

}  // namespace engine

RESOURCE(engine::Sprite, [](engine::Resources&, const std::string& name) { return engine::LoadSprite(name); })
RESOURCE(engine::SpriteAtlas,
         [](engine::Resources&, const std::string& name) { return engine::SpriteAtlas::Load(name); })
