/*
 * Plays a film by drawing its pictures anew into one sheet each frame and by starting its sounds
 * on the object's AudioSource. Load reads the recipe once into a Reel, which stays for later plays
 * until the film's name changes. Play notes the real time at which it began, and LateUpdate hands
 * the time since then to Show, or stops when it is over. The sheet exists only between Play and
 * Stop, so Show may run only in that span.
 */
#include "engine/audio/FilmPlayer.h"

#include "engine/audio/AudioSource.h"
#include "engine/core/Log.h"
#include "engine/render/Camera.h"
#include "engine/render/Sheet.h"
#include "engine/render/Sprite.h"
#include "engine/render/Window.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/References.h"
#include "engine/scene/Resources.h"
#include "engine/shapes/Palette.h"
#include "engine/shapes/Recipe.h"
#include "engine/shapes/Sprites.h"
#include "engine/shapes/Workshop.h"
#include "engine/time/Clock.h"

namespace engine {

struct FilmPlayer::Reel {
    // Where a picture lies: its middle in shares of the screen, and how far it is enlarged past filling it.
    struct Place {
        Vector2 At;
        float Zoom = 1;
    };
    struct Picture {
        std::shared_ptr<Sprite> Shown;
        float From = 0, To = 0, FadeIn = 0, FadeOut = 0;
        Place First, Last;
    };
    struct Sound {
        std::shared_ptr<AudioClip> Clip;
        float At = 0, Volume = 1;
        bool Begun = false;
    };
    // How long the film runs, in seconds of real time; a picture without an end of its own lasts
    // until here.
    float Length = 0;
    Color Ground;
    std::vector<Picture> Pictures;
    std::vector<Sound> Sounds;
    std::unique_ptr<Sheet> Screen;
};

FilmPlayer::FilmPlayer() = default;
FilmPlayer::~FilmPlayer() = default;

void FilmPlayer::SetFilm(std::string name) {
    if (name == _name) return;
    // Before the reel goes, as Stop needs it to know that there are sounds to end.
    Stop();
    _name = std::move(name);
    _reel.reset();
}

void FilmPlayer::Awake() {
    // A missing film counts as an empty recipe here, and the warning waits for Load.
    const Recipe recipe = Recipe::Parse(workshop::Read("films", _name).value_or("{}"), _name);
    const Recipe& pictures = recipe["pictures"];
    for (std::size_t i = 0; i < pictures.Size(); ++i) PrepareSprite(pictures[i]["sprite"].String());
}

void FilmPlayer::Load() {
    // A film that wasn't found leaves no reel, so the next Play looks for it again.
    if (_reel || _name.empty()) return;
    const std::optional<std::string> text = workshop::Read("films", _name);
    if (!text) return LogWarning("there is no film called \"" + _name + "\"");
    const Recipe recipe = Recipe::Parse(*text, workshop::Path("films", _name));
    auto& resources = GetWorld().Get<Resources>();
    _reel = std::make_unique<Reel>();
    _reel->Length = recipe["length"].Float();
    _reel->Ground = Palette::Get().Find(recipe["ground"].String("black")).value_or(Color::Black());
    // A place is [x, y, zoom]. Without "last" a picture gets its first place twice and so stands
    // still.
    auto place = [](const Recipe& way, Reel::Place otherwise) {
        return way ? Reel::Place{way.Pair(), way[2].Float(1)} : otherwise;
    };
    const Recipe &pictures = recipe["pictures"], &sounds = recipe["sounds"];
    for (std::size_t i = 0; i < pictures.Size(); ++i) {
        const Recipe& picture = pictures[i];
        const Vector2 fade = picture["fade"].Pair();
        const Reel::Place first = place(picture["first"], {});
        _reel->Pictures.push_back({resources.Get<Sprite>(picture["sprite"].String()), picture["from"].Float(),
                                   picture["to"].Float(_reel->Length), fade.x, fade.y, first,
                                   place(picture["last"], first)});
    }
    for (std::size_t i = 0; i < sounds.Size(); ++i)
        _reel->Sounds.push_back({resources.Get<AudioClip>(sounds[i]["clip"].String()), sounds[i]["from"].Float(),
                                 sounds[i]["volume"].Float(1)});
    recipe.ReportUnread(workshop::Path("films", _name));
}

void FilmPlayer::Play() {
    // Takes down the sheet and the sounds of a play that is still under way.
    Stop();
    if (!Running()) return;
    Load();
    _begun = GetWorld().GetClock().Real();
    _frame = GetWorld().GetClock().Frame();
    _running = true;
    if (!_reel) return;
    // The reel is kept from one play to the next, so its marks must be taken back or a second play
    // would be silent.
    for (Reel::Sound& sound : _reel->Sounds) sound.Begun = false;
    _reel->Screen = std::make_unique<Sheet>(GetWorld());
    _reel->Screen->Order = -1000;  // the interface stays above it
    Show(0);
}

void FilmPlayer::Stop() {
    // The exchange comes first, so that a missing film stops running too.
    if (!std::exchange(_running, false) || !_reel) return;
    _reel->Screen.reset();
    // The source belongs to the object, not to the film: whatever else it plays ends as well.
    if (auto* source = Get<AudioSource>()) source->Stop();
}

bool FilmPlayer::IsPlaying() const {
    const Clock& clock = GetWorld().GetClock();
    // Begun in frame 100, it plays in frames 100 and 101 even with no reel or a length of 0.
    return _running && (clock.Frame() <= _frame + 1 || (_reel && clock.Real() < _begun + _reel->Length));
}

void FilmPlayer::OnPause(bool paused) {
    const double real = GetWorld().GetClock().Real();
    if (paused)
        _foldedAt = real;
    else if (_foldedAt >= 0)
        _begun += real - std::exchange(_foldedAt, -1);
}

void FilmPlayer::LateUpdate() {
    if (!_running) return;
    if (!IsPlaying()) return Stop();
    if (_reel) Show(static_cast<float>(GetWorld().GetClock().Real() - _begun));
}

void FilmPlayer::Show(float time) {
    // A sound whose moment fell between two frames begins late, but isn't lost.
    for (Reel::Sound& sound : _reel->Sounds)
        if (time >= sound.At && !std::exchange(sound.Begun, true))
            Object().GetOrAdd<AudioSource>().PlayOnce(sound.Clip, sound.Volume);

    Sheet& sheet = *_reel->Screen;
    const engine::Camera* camera = _camera ? _camera.Get() : engine::Camera::Main(GetWorld());
    sheet.Visible = camera && camera->Running();
    sheet.Corners.clear(), sheet.Indices.clear(), sheet.Batches.clear();
    const Vector2 size = GetWorld().Get<Window>().Size();
    auto add = [&](std::shared_ptr<Texture> texture, Vector2 middle, Vector2 extent, Rect uv, Color color) {
        // Indices count from the start of the whole sheet, so each rectangle adds the number of
        // corners before it.
        const auto first = static_cast<std::uint32_t>(sheet.Corners.size());
        for (const Vector2 corner : {Vector2{0, 0}, Vector2{0, 1}, Vector2{1, 1}, Vector2{1, 0}}) {
            const Vector2 at = middle + (corner - Vector2{0.5f, 0.5f}) * extent;
            sheet.Corners.push_back({{at.x, at.y, 0}, uv.Min() + corner * uv.Size(), color});
        }
        const auto begin = static_cast<std::uint32_t>(sheet.Indices.size());
        for (const std::uint32_t corner : {0, 1, 2, 0, 2, 3}) sheet.Indices.push_back(first + corner);
        sheet.Batches.push_back({.Picture = std::move(texture), .First = begin, .Count = 6});
    };
    add(nullptr, size * 0.5f, size, {}, _reel->Ground);
    for (const Reel::Picture& picture : _reel->Pictures) {
        // The end is left out, so of two pictures that meet at second 4 only the later is drawn
        // then. It also keeps the division below from ever being by zero.
        if (!picture.Shown || time < picture.From || time >= picture.To) continue;
        // Starts and ends gently: a quarter of the time makes 0.16 of the way, half of it makes
        // half.
        const float share = (time - picture.From) / (picture.To - picture.From),
                    eased = share * share * (3 - 2 * share);
        auto between = [&](auto a, auto b) { return a + (b - a) * eased; };
        const Vector2 own = picture.Shown->Size;
        // The larger ratio fills the screen without bars: a picture of 200 by 100 on 1600 by 900
        // grows by 9, not 8, to 1800 by 900.
        const float fill = std::max(size.x / own.x, size.y / own.y) * between(picture.First.Zoom, picture.Last.Zoom);
        const float in = picture.FadeIn > 0 ? Clamp01((time - picture.From) / picture.FadeIn) : 1;
        const float out = picture.FadeOut > 0 ? Clamp01((picture.To - time) / picture.FadeOut) : 1;
        add(picture.Shown->Texture(), size * 0.5f + between(picture.First.At, picture.Last.At) * size, own * fill,
            picture.Shown->Uv(), Color::White().WithAlpha(in * out));
    }
    sheet.Changed();
}

void FilmPlayer::Describe(Fields& fields) {
    fields.Field("Film", _name);
    fields.Field("Camera", _camera);
}

}  // namespace engine

COMPONENT(engine::FilmPlayer)
