#pragma once
// The simpler sibling of the Animator: plays one clip of a list, without parameters or states.

#include "engine/animation/Clip.h"
#include "engine/scene/Component.h"

#include <string>
#include <string_view>
#include <vector>

namespace engine {

class ClipPlayer : public Component {
public:
    void Play(std::string_view clip = {});  // none: the default one
    void Stop();                            // back to the clip's start
    bool IsPlaying() const;
    const std::vector<ClipLength>& Clips() const;  // in order

    void SetSpeed(std::string_view clip, float speed);  // 0 holds it
    void SetLoop(std::string_view clip, bool loop);     // the pass under way is played to its end
    bool Loops(std::string_view clip) const;

    // Runs in each pass of this player's clip when it reaches `seconds`; at 0 when a pass starts, the first included.
    void At(std::string_view clip, float seconds, Callback<> callback);
    void ClearEvents();

    void Describe(Fields& fields);  // "Clips", "Default", "PlayAtStart"
};

}  // namespace engine
