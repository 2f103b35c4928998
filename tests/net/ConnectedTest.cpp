/*
 * Builds a small game step by step: the base set-up comes first, then player control, field
 * objects and the own character, and last a NetworkMain that shares its scene object with a
 * recording network instead of a real connection.
 */
#include "net/ConnectedTest.h"

ConnectedTest::ConnectedTest() = default;
ConnectedTest::~ConnectedTest() = default;

void ConnectedTest::SetUp() {
    GameTest::SetUp();
    Ref<SceneObject> managers = SceneObject::Create("Manager");
    Game().playerControl = managers->AddComponent<PlayerControl>();
    Game()._FieldObjectManage = std::make_shared<FieldObjectManage>();
    me = SceneObject::Create("MyPC")->AddComponent<PC>();
    me->userName = "홍길동";
    Game()._FieldObjectManage->myPC = me;
    SettingsArrive();

    BringScreen();

    Ref<SceneObject> connection = SceneObject::Create("NetworkManager");
    network = connection->AddComponent<RecordingNetwork>();
    net = Game().networkMain = connection->AddComponent<NetworkMain>();
}
