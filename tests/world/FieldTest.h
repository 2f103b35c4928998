// The base of tests of the field. The map has tiles of 1.5 units at height 2, and characters note what happens to them.
#pragma once

#include "GameTest.h"
#include "engine/SceneObject.h"
#include "engine/ui/Text.h"
#include "engine/world/Animator.h"
#include "engine/world/Terrain.h"
#include "engine/world/TileGrid.h"
#include "map/MapContainer.h"
#include "map/MapInfoControl.h"
#include "map/MapObject.h"
#include "world/FieldBody.h"
#include "world/Model.h"
#include "world/Sockets.h"
#include "world/SpeechBubble.h"

// Each callback below appends one word and a space to Notes, so a test can check both what
// happened and in which order by comparing one string, such as "almost arrived ". SetRide just
// stores the flag, so no mount has to exist.
class Walker : public Character {
public:
    void SetWorldTeam(int) override {}
    void OnArrived(bool bFail) override { Notes += bFail ? "failed " : "arrived "; }
    void OnAlmostArrived() override { Notes += "almost "; }
    void OnStandby() override { Notes += "standby "; }
    void OnIsActingRelease() override { Notes += "released "; }
    void OnAttack(const std::string& strAnim) override { Notes += strAnim + " "; }
    void OnAttackFinished() override { Notes += "attacked "; }
    void OnIdle() override { Notes += "idle "; }
    void SetRide(bool Horseindex, int) override { _HorseIndex = Horseindex; }
    // Hands over the notes and leaves the string empty, so the next call tells just what has
    // happened since this one.
    std::string Take() { return std::exchange(Notes, {}); }
    std::string Notes;
};

class FieldTest : public GameTest {
protected:
    void SetUp() override {
        GameTest::SetUp();
        auto container = SceneObject::Create("MapContainer")->AddComponent<MapContainer>();
        auto control = SceneObject::Create("MapInfoControl")->AddComponent<MapInfoControl>();
        Ref<SceneObject> map = SceneObject::Create("Map");
        auto grid = map->AddComponent<TileGrid>();
        control->_ObjectContainer = map->AddComponent<MapObject>();
        control->_ObjectContainer->_Grid = grid;
        container->_MapInfoControl = control;
        Game()._MapContainer = container;
        Ref<SceneObject> ground = SceneObject::Create("Ground");
        ground->Layer = Layers::Index("Terrain");
        // The ground starts at -200 and is 400 long, so it reaches to 200 on both axes. Tile 100,
        // at about 150 units, still has ground under it.
        ground->SetPosition({-200, 2, -200});
        ground->AddComponent<Terrain>()->Size = {400, 400};
        App::RunFrame(0);
    }

    // Makes a living character with a body, which stands on that tile.
    template <typename T = Walker>
    Ref<T> Make(const Int3& tile, CharacterType type = CharacterType::PC, uint32_t unique = 7) {
        Ref<T> made = SceneObject::Create("Character")->AddComponent<T>();
        // Must come before the socket is used: _ModelSocket is dereferenced a few lines below to
        // take the model.
        FieldBody::Fill(*made);
        made->speechBubble = SceneObject::Create("Bubble")->AddComponent<SpeechBubble>();
        made->speechBubble->speech = SceneObject::Create("Speech")->AddComponent<Text>();
        auto model = SceneObject::Create("Model")->AddComponent<Model>();
        made->_ModelSocket->SetToolModel(model);
        model->SetFigure(MODEL_TYPE::PC, "Sword_m");
        made->InitLiveData();
        // The id is 7 unless the test gives one, so a test that tells several characters apart by
        // id has to pass its own.
        made->Init({.Tile = tile, ._fieldUnique = unique, .Kind = type, .ClearEffect = true});
        made->SetAtkSpeed(1);
        return made;
    }
    // While the animator blends, Next() is set and names the state it is going to. Otherwise the
    // current state counts. A test thus sees a new state as soon as the blend begins.
    static std::string StateOf(const Character& character) {
        const Animator& body = *character._ModelSocket->_Model->_Animator;
        return body.Next() ? body.Next().Name() : body.Current().Name();
    }
};
