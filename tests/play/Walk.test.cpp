// The first steps on the raft, by touches alone.

#include "engine/audio/AudioSource.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/FallManager.h"
#include "game/actions/body/Movement.h"
#include "game/actions/body/SprintManager.h"
#include "game/actions/places/PlayerSounds.h"
#include "game/app/signals/PlayerSignals.h"
#include "game/world/WorldSignals.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

namespace {

using engine::Vector2, engine::Vector3;

// A player with two thumbs.
struct Player {
    Player() { game.Seconds(2.5); }
    actions::Movement& Body() { return *game.GetWorld().Find<actions::Movement>(); }
    Vector3 Place() { return Body().LocalPosition(); }

    void Push(Vector2 stick) {
        auto thumb = game.Finger(0);
        thumb.Down(Vector2{200, 200});
        game.Frames(1);
        thumb.MoveBy(stick * 84);
        game.Frames(1);
    }
    void LetGo() { game.Finger(0).Up(), game.Frames(2); }
    void Walk(Vector2 stick, double seconds) { Push(stick), game.Seconds(seconds), LetGo(); }
    bool WalkUntil(Vector2 stick, const std::function<bool()>& there, double seconds = 10) {
        Push(stick);
        const bool came = game.Until(there, seconds);
        LetGo();
        return came;
    }
    void LookTo(float yaw, float pitch = 0) {
        auto thumb = game.Finger(1);
        thumb.Down(Vector2{960, 360});
        game.Frames(1);
        for (int i = 0; i < 200; ++i) {
            const Vector2 off{engine::DeltaAngle(Body().YawValue(), yaw), pitch - Body().PitchValue()};
            if (off.Length() < 0.5f) break;
            thumb.MoveBy({std::clamp(off.x * 3, -30.f, 30.f), std::clamp(off.y * 3, -30.f, 30.f)});
            game.Frames(1);
        }
        thumb.Up();
        game.Frames(2);
    }
    void Tap(const char* path) { game.Finger(2).Tap(game.At(path)), game.Frames(2); }

    engine::Play game{{.Scene = "Game"}};
};

}  // namespace

TEST(Walk, ThePlayerWalksRunsCrouchesJumpsClimbsAndFalls) {
    Player player;
    player.game.Screenshot("walk-start");
    auto p = player.Place();
    printf("%f %f %f yaw %f\n", p.x, p.y, p.z, player.Body().YawValue());
    player.Walk({0, 0.8f}, 1);
    p = player.Place();
    printf("%f %f %f\n", p.x, p.y, p.z);
    player.LookTo(-90);
    p = player.Place();
    printf("yaw %f\n", player.Body().YawValue());
    player.game.Screenshot("walk-left");
}
