#pragma once
// The simpler sibling of the Animator: plays one clip of a list, without parameters or states. The clips stand under
// "clips" in content/animators/NAME.json.

#include "engine/animation/Animation.h"
#include "engine/animation/Clip.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

class AnimatorController;

// An empty name means the default clip: the text's first one, unless the template names another.
class ClipPlayer : public Animated {
public:
    ClipPlayer();
    ~ClipPlayer() override;

    void SetClips(const std::string& name);
    void SetClips(std::shared_ptr<const AnimatorController> text);
    const std::vector<ClipLength>& Clips() const { return _lengths; }  // in the text's order

    void Play(std::string_view clip = {});  // one that plays already goes on
    void Stop();                            // back to the clip's start
    bool IsPlaying() const { return _playing; }

    void SetSpeed(std::string_view clip, float speed);  // 0 holds it
    bool Loops(std::string_view clip = {}) const;
    void SetLoop(std::string_view clip, bool loop);  // the pass under way is played to its end

    // Runs in each pass of this player's clip when it reaches `seconds`; at 0 when a pass starts, the first included.
    void At(std::string_view clip, float seconds, Callback<> callback);
    void ClearEvents();

    void Describe(Fields& fields);  // "Clips", "Default", "PlayAtStart"

private:
    struct Entry;
    Entry* Find(std::string_view clip) const;
    bool CallEvents(const Entry& entry, float from, float to, bool first);
    void Show();
    void OnEnable() override;
    void Animate(float seconds) override;

    std::string _name, _default;
    std::vector<std::unique_ptr<Entry>> _entries;
    std::vector<ClipLength> _lengths;
    Entry* _now = nullptr;
    float _time = 0;  // seconds into the pass
    bool _playing = false, _starts = false, _playAtStart = false;
    unsigned _plays = 0;
    mutable std::vector<std::string> _missed;  // names without a clip, each logged once
};

}  // namespace engine
