#pragma once
#include "engine/scene/World.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {

class Texture;

// Draws a world: its cameras in order, then the interface.
class Graphics final : public System {
public:
    explicit Graphics(World& world);
    ~Graphics() override;

    // The world as it is now, interface included. Without a display nothing else is ever drawn.
    std::shared_ptr<Texture> Picture();
    bool Screenshot(const std::string& path);      // the same as PNG; false when it can't be written
    void Draw();                                   // now, whether anyone looks or not
    void ShowAgain();                              // the last frame, where the window has lost it
    void Cover(const std::vector<Color>& colors);  // the window, before there is a world: they run from top to bottom

    // 0 suits a weak phone, 4 is the best. It sets shadows, resolution, number of lights, share of particles and
    // drawing distance. Without `stall` only what is free to change changes at once, the rest with the next call that
    // allows it.
    int Quality() const;
    void SetQuality(int level, bool stall = true);

    struct Counts {
        int Draws = 0, Triangles = 0, Objects = 0;
    };
    const Counts& LastFrame() const;  // what was drawn

    // For the components that are drawn.
    struct Lists;
    Lists& GetLists() { return *_lists; }

private:
    void Render() override;
    int Order() const override { return 1000; }
    std::unique_ptr<Lists> _lists;
};

}  // namespace engine
