#pragma once
#include "engine/scene/Component.h"

#include <memory>
#include <string>

namespace engine {

class Camera;

// Shows a film over all that its camera draws, as long as that camera runs: pictures that pan, zoom and fade, with
// sounds, told in content/films/NAME.json (docs/sounds.md).
class FilmPlayer final : public Component {
public:
    FilmPlayer();
    ~FilmPlayer() override;

    const std::string& Film() const { return _name; }
    void SetFilm(std::string name);
    engine::Camera* Camera() const { return _camera.Get(); }  // none: the main one

    void Play();  // from the start
    void Stop();
    bool IsPlaying() const;  // a missing film plays for one frame, so that whoever waits sees it start and end

    void Describe(Fields& fields);  // "Film", "Camera"

protected:
    void Awake() override;  // begins to make its pictures
    void LateUpdate() override;
    void OnDisable() override { Stop(); }
    void OnPause(bool paused) override;

private:
    struct Reel;
    void Load();
    void Show(float time);
    std::string _name;
    Ref<engine::Camera> _camera;
    std::unique_ptr<Reel> _reel;
    double _begun = 0, _foldedAt = -1;
    std::int32_t _frame = 0;
    bool _running = false;
};

}  // namespace engine
