/*
 * Gives a yard a motionless enemy that records each hit and goes when its health is used up. Put
 * builds the body at an offset from the middle and adds the component last, once kind, tag and
 * layer are set. The test keeps the returned reference and reads Hits from it while the object
 * lives.
 */
#pragma once
// A wolf that stands still and can be hurt, for a test's yard. One test file of a program includes this.

#include "engine/animation/Animator.h"
#include "engine/animation/Figure.h"
#include "engine/scene/ComponentType.h"
#include "game/creatures/components/IEnemyModel.h"
#include "game/creatures/managers/EnemyFabric.h"
#include "game/creatures/table/EnemyModel.h"
#include "tests/actions/Yard.h"

struct Beast final : engine::Component, creatures::IEnemyModel, creatures::IEnemyHealth, creatures::IEnemyManager {
    // One value feeds both maximum and current health, so it starts full at 60.
    Beast() { _model->NameKey = "Trophy.Name", _model->MaxHP = _health = 60, _model->Uid = "Wolf"; }

    // So far ahead of the yard's middle.
    static Beast& Put(Yard& yard, float ahead, float aside = 0, const char* tag = "Enemy") {
        engine::SceneObject& wolf = yard.Box("Wolf", {300 + aside, Yard::Height, 300 + ahead}, {0.7f, 1.5f, 1.2f});
        // Turned round to face the middle of the yard, from where it is met.
        wolf.GetTransform().SetEulerAngles({0, 180, 0});
        wolf.Add<engine::Figure>().SetKind("Wolf");
        wolf.SetTag(tag);
        wolf.SetLayer("Enemy");
        return wolf.Add<Beast>();
    }

    const std::shared_ptr<creatures::EnemyModel>& Model() const override { return _model; }
    void SetModel(std::shared_ptr<creatures::EnemyModel> model) override { _model = std::move(model); }
    float Health() const override { return _health; }
    // Leaves MaxHP alone, so SetHealth(30) makes a wolf at half health.
    void SetHealth(float health) override { _health = health; }

    engine::SceneObject* GetObject() const override { return &Object(); }
    const creatures::EnemyModel* GetModel() const override { return _model.get(); }
    std::string GetUid() const override { return _model->Uid; }
    std::string GetTruncateUid() const override { return _model->Uid; }
    void DoDamage(float damage) override {
        Hits.push_back(damage);
        _health -= damage;
        // Three hits of 25 leave 35, 10 and -15, and the third destroys the object.
        if (_health <= 0) Object().Destroy();
    }
    std::vector<float> Hits;

private:
    std::shared_ptr<creatures::EnemyModel> _model = std::make_shared<creatures::EnemyModel>();
    float _health = 0;
};
COMPONENT(Beast)
