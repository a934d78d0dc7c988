/*
 * Extends the yard with what a fight needs: an attack mode, a wolf straight ahead, an item in the
 * belt and a press of the action button. Meet builds the wolf, registers it as an enemy and turns
 * the player to it, so a test can go on with Hold and Press and then read what arrived in Hits.
 * The helpers let game time run themselves, so timings measured after them start late by that
 * much.
 */
#pragma once
// A yard to fight in, and a wolf that stands still and can be hurt. One test file of a program includes this.

#include "engine/animation/Figure.h"
#include "engine/scene/ComponentType.h"
#include "game/actions/activities/ActivityController.h"
#include "game/app/settings/GameSettings.h"
#include "game/creatures/components/IEnemyModel.h"
#include "game/creatures/managers/EnemyFabric.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/table/Items.h"
#include "game/menus/settings/SettingsSaved.h"
#include "tests/actions/Yard.h"

struct Wolf final : engine::Component, creatures::IEnemyModel, creatures::IEnemyHealth, creatures::IEnemyManager {
    Wolf() {
        _model->Uid = "Wolf", _model->NameKey = "Trophy.Name";
        SetHealth(500);
    }
    const std::shared_ptr<creatures::EnemyModel>& Model() const override { return _model; }
    void SetModel(std::shared_ptr<creatures::EnemyModel> model) override { _model = std::move(model); }
    float Health() const override { return _health; }
    // Sets the maximum too, so the wolf is at full health after each call.
    void SetHealth(float health) override { _model->MaxHP = _health = health; }

    engine::SceneObject* GetObject() const override { return &Object(); }
    creatures::EnemyModel* GetModel() const override { return _model.get(); }
    std::string GetUid() const override { return _model->Uid; }
    std::string GetTruncateUid() const override { return _model->Uid; }
    void DoDamage(float damage) override {
        Hits.push_back(damage);
        _health -= damage;
        // Exactly zero is death: hits of 300 and 200 use up the 500 and destroy the object, and
        // this component with it.
        if (_health <= 0) Object().Destroy();
    }
    std::vector<float> Hits;

private:
    std::shared_ptr<creatures::EnemyModel> _model = std::make_shared<creatures::EnemyModel>();
    float _health = 0;
};
COMPONENT(Wolf)

struct Arena : Yard {
    explicit Arena(actions::EAttackMode mode = actions::EAttackMode::Advanced) {
        game.Get<app::GameSettings>().SetAttackMode(mode);
        // Fired after the mode is stored, so that those who listen read the new one.
        game.Get<menus::SettingsSaved>().Fire();
    }

    // So far ahead of him, and in the middle of his picture.
    Wolf& Meet(float ahead) {
        engine::SceneObject& body = Box("Wolf", {300, Height, 300 + ahead}, {0.7f, 0.95f, 1.2f});
        // Half of the height of 0.95, which puts the bottom of the collider at the object's
        // origin, on the ground.
        body.Get<engine::BoxCollider>()->SetCenter({0, 0.475f, 0});
        body.GetTransform().SetEulerAngles({0, 180, 0});
        body.Add<engine::Figure>().SetKind("Wolf");
        body.SetTag("Enemy");
        body.SetLayer("Enemy");
        Wolf& wolf = body.Add<Wolf>();
        // The shared pointer is built on an empty owner, so it points at the wolf without owning
        // it; the scene object keeps it alive.
        game.Get<creatures::EnemyFabric>().Register(body, {std::shared_ptr<void>(), &wolf});
        LookAt(wolf);
        return wolf;
    }
    void LookAt(const engine::Component& thing, float up = 0.7f) {
        // The default of 0.7 stays below the wolf's 0.95, so the look meets its body and doesn't
        // pass over it.
        Body().ForceRotateTo(thing.GetTransform().Position() + engine::Vector3::Up() * up);
        game.Seconds(0.2);
    }

    items::Cell& Hand() { return game.Get<items::PlayerBackpacksManager>().GetBeltStorage().At(0); }
    items::Cell& Hold(const std::string& item, int durability = 0, int cell = 0) {  // empty: nothing
        items::IStorage& belt = game.Get<items::PlayerBackpacksManager>().GetBeltStorage();
        // The cell is emptied first, so what it held never mixes with the new item; with an empty
        // name it just stays empty.
        belt.At(cell).Reset();
        if (!item.empty()) belt.At(cell).Put(*game.Get<items::Items>().Get(item), 1, durability);
        // Tells the belt's listeners of the change; the wait that follows gives the hands time to
        // draw.
        belt.Fire();
        game.Seconds(0.9);
        return belt.At(cell);
    }
    void Press(double seconds = 0, const char* button = "UIControll/Action") {
        game.Finger(1).Tap(game.At(button));
        // With the default of 0 the test goes on right after the tap and does its own waiting.
        game.Seconds(seconds);
    }
};
