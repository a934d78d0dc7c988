#pragma once
#include "engine/scene/Component.h"

#include <string>

namespace engine {

class Camera;

// Shows a film before a camera: pictures that pan, zoom and fade, with sounds, told in content/films/NAME.json.
class FilmPlayer final : public Component {
public:
    const std::string& Film() const { return _film; }
    void SetFilm(std::string name) { _film = std::move(name); }
    void SetCamera(Camera* camera);  // none: the main one

    void Play();
    void Stop();
    bool IsPlaying() const;  // a missing film plays for one frame, so that whoever waits sees it start and end

    void Describe(Fields& fields);  // "Film", "Camera"

private:
    std::string _film;
    Ref<Camera> _camera;
};

}  // namespace engine
