// Builds the scenes of the client. SceneProcess moves from one to the next.
#include "boot/SceneProcess.h"
#include "boot/scenes/CanvasOrder.h"
#include "engine/App.h"
#include "engine/Audio.h"
#include "engine/template/Templates.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Joystick.h"
#include "engine/ui/RectTransform.h"
#include "engine/world/Camera.h"
#include "game/GameOption.h"
#include "game/SceneOrders.h"
#include "handlers/NetworkProcess.h"
#include "map/MapContainer.h"
#include "map/MapControl.h"
#include "map/MapInfoControl.h"
#include "map/MapManage.h"
#include "map/MapParts.h"
#include "net/CNetworkManager.h"
#include "requests/NetworkMain.h"
#include "tools/DeveloperTools.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/UISoundManager.h"
#include "ui/framework/widgets/UILoadingControler.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/FadeInOutManager.h"
#include "ui/hud/NoticeAlarmManager.h"
#include "ui/hud/messages/ChangedStats.h"
#include "ui/hud/messages/MsgMover.h"
#include "ui/hud/messages/StatMessage_Management.h"
#include "ui/login/LoadingUIManager.h"
#include "ui/login/LoginUIMnanger.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/castles/CastleProcess.h"
#include "ui/settings/SaveModeCon.h"
#include "world/CachingController.h"
#include "world/HudManage.h"
#include "world/auto/AutoManager.h"
#include "world/auto/AutoPlay.h"
#include "world/camera/BasicCameraFollow.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldTemplates.h"
#include "world/field/GOPoolManager.h"
#include "world/field/MaterialPoolManager.h"
#include "world/field/NPCManage.h"
#include "world/field/PCManage.h"
#include "world/field/PetManage.h"

namespace {
// Makes a canvas without a parent. A higher order is drawn further in front, so the values belong
// in CanvasOrder, where they can be compared. The object goes with its scene unless the caller
// also keeps it across scenes.
Ref<SceneObject> MakeCanvas(const std::string& name, int order) {
    Ref<SceneObject> object = SceneObject::Create(name);
    auto canvas = object->AddComponent<Canvas>();
    canvas->SetSortingOrder(order);
    return object;
}
// A new object below `parent` with this component.
template <typename T>
Ref<T> Part(const Ref<SceneObject>& parent, const std::string& name) {
    // Returns the component and not the object. Callers that need the object, for instance as a
    // parent for further parts, take it with Object().
    return SceneObject::Create(name, parent)->AddComponent<T>();
}

// Each layer of windows has one object, which is the parent of that layer's windows.
const Ref<SceneObject>& LayerOf(const UIManager& windows, enum_SortingLayer layer) {
    // The reference points into the UIManager's own list, so it is good only as long as that
    // manager lives.
    return windows.UIParent[ToInt(layer)];
}

// The first scene: SceneProcess itself and the loading screen. Both stay when the scene changes.
void BuildUpdate() {
    // Order 900 puts the loading screen over the windows (200), the blur (500) and the cover
    // (600), so it hides a scene that is still being built. The rating (940) and the sign of a
    // lost connection (950) still show over it.
    Ref<SceneObject> loading = MakeCanvas("Canvas_Loading", CanvasOrder::LoadingScreen);
    loading->KeepAcrossScenes();
    Ref<SceneObject> screen = Templates::Make("LoadingUIManager", loading);
    Ref<SceneObject> update = MakeCanvas("Canvas_Update", CanvasOrder::UpdateScene);
    update->KeepAcrossScenes();
    // SceneProcess lies on a canvas that is kept, since it has to outlive the scenes it moves
    // between. BuildLogin relies on this when it reports to SceneProcess::instance.
    auto flow = Templates::Make<SceneProcess>("SceneProcess", update);
    flow->loadingUI = screen;
    flow->_LoadingUIManager = screen->GetComponent<LoadingUIManager>();
    // The loading screen starts hidden. SceneProcess has both the object and its component by now,
    // so it can show the screen without searching for it.
    screen->SetActive(false);
    Ref<SceneObject> above = MakeCanvas("Canvas_Rating", CanvasOrder::GameRating);
    above->KeepAcrossScenes();
    flow->GameRatingScreen = Templates::Make("GameRatingScreen", above);
    Templates::Make("LogToTextScript", DeveloperTools::Layer());
    // With 990, the highest order of all, the question whether to quit can be seen and answered
    // over the loading screen and the sign of a lost connection.
    const Ref<SceneObject> quitting = MakeCanvas("Canvas_Quit", CanvasOrder::QuitQuestion);
    quitting->KeepAcrossScenes();
    Templates::Make("PCQuitManager", quitting);
}

// The managers of the game. All of them are on one object or below it, and other code reaches them through Game().
void BuildManagers() {
    Ref<SceneObject> manager = SceneObject::Create("Manager");
    // GameMain comes first because the lines below store the other managers in its fields. A
    // manager that is added here but not stored there can't be reached through such a field.
    auto game = manager->AddComponent<GameMain>();
    game->playerControl = manager->AddComponent<PlayerControl>();
    game->autoPlay = manager->AddComponent<AutoPlay>();
    game->npcManage = manager->AddComponent<NPCManage>();
    game->pcManage = manager->AddComponent<PCManage>();
    game->petManage = manager->AddComponent<PetManage>();
    game->mapManage = manager->AddComponent<MapManage>();
    using enum enum_CastleType;
    // The three sieges share the name "Siege" and differ only in CastleType, so looking one up by
    // name wouldn't tell them apart.
    for (enum_CastleType castle : {StrongPoint, MainCastle, WorldCastle})
        Part<CastleProcess>(manager, "Siege")->CastleType = castle;
    game->audioSource = Part<AudioSource>(manager, "Music");
    game->voiceAudioSource = Part<AudioSource>(manager, "Voice");
    game->gameOption->_iMessageType = ChangedStats::Chosen();
    game->networkProcess = std::make_shared<NetworkProcess>();
    // Pairs the name of each pool's object with the address of the field that will hold it. A new
    // pool of this kind takes one more row here and a field in GameMain; the loop below makes the
    // object and fills the field.
    const std::pair<const char*, Ref<GOPoolManager>*> pools[] = {
        {"PCPool", &game->PCPoolManager},
        {"NPCPool", &game->NPCPoolManager},
        {"EffectPool", &game->EffectPoolManager},
        {"FieldItemPool", &game->FieldItemPoolManager},
        {"PetPool", &game->PetPoolManager},
        {"AfterimagePool", &game->ModelAfterimagePoolManager},
        {"MapObjectPool", &game->MapObjectPoolManager},
        {"ModelPool", &game->ModelPoolManager},
        {"HorseModelPool", &game->HorseModelPoolManager},
        {"ItemModelPool", &game->ItemModelPoolManager},
    };
    for (const auto& [name, field] : pools) *field = Part<GOPoolManager>(manager, name);
    game->MaterialPoolManager_ = Part<MaterialPoolManager>(manager, "MaterialPool");
    // Comes after the pools, so that the GameMain passed on already has all of them.
    FieldTemplates::Fill(*game);
    manager->AddComponent<CachingController>();

    // The connection has an object of its own beside the manager's. BuildLogin therefore reports
    // the two separately, and BuildNotices can tie a sign to the life of the connection.
    Ref<SceneObject> connection = SceneObject::Create("NetworkManager");
    connection->AddComponent<CNetworkManager>();
    game->networkMain = connection->AddComponent<NetworkMain>();
}

// Needs the GameMain from BuildManagers. A login camera that already exists is taken over, and one
// is made only if none is found, so building the scene again doesn't add a second.
void BuildCameras() {
    if (Ref<SceneObject> rig = SceneObject::FindAny("MainCamera_Login"))
        Game().basicCameraFollow = rig->GetComponent<BasicCameraFollow>();
    else
        Game().basicCameraFollow = BasicCameraFollow::Make("MainCamera_Login");
    MapParts::Make(Game());
    // These two are also made only when missing. A culling mask of 0 selects no layer, so the new
    // cameras show no objects of the world.
    for (const char* eye : {"Camera_UI", "Camera_UI_Blur"})
        if (!SceneObject::FindAny(eye)) SceneObject::Create(eye)->AddComponent<Camera>()->CullingMask = 0;
}

// The signs that tell the player to wait for the server. They aren't among the windows, since those are hidden until
// the player enters the field.
void BuildNotices(UIManager& windows, const Ref<SceneObject>& cover) {
    // The cover has order 600 and the windows have 200, so the sign for waiting stays in front of
    // them. Keep::Local keeps its place relative to the parent.
    windows.UILoadingControler_->Object().SetParent(cover, Keep::Local);
    // The sign of a lost connection covers the loading screen too, and is destroyed with the connection's object.
    Ref<SceneObject> connection = MakeCanvas("Canvas_Connection", CanvasOrder::LostConnection);
    // Needs networkMain, so BuildManagers must have run. As a child of the connection's object
    // this canvas needs no KeepAcrossScenes of its own: it stays and goes with its parent.
    connection->SetParent(&Game().networkMain->Object(), Keep::Local);
    windows.ReConnectLoading->SetParent(connection, Keep::Local);
}

// Needs the managers from BuildManagers and a _MainCanvasTr that is already set, since HudManage
// copies it here. The signs are made before BaseScreenUI in the same layer, which puts them behind
// the main screen.
void BuildMainScreen(UIManager& windows) {
    Ref<RectTransform> signs = RectTransform::Create("HudManage", LayerOf(windows, enum_SortingLayer::UILow));
    signs->Stretch();
    Game()._HudManage = signs->Object().AddComponent<HudManage>();
    Game()._HudManage->_MainCanvasTr = windows._MainCanvasTr;
    windows.BaseScreenUI_ = Templates::Make<BaseScreenUI>("BaseScreenUI", LayerOf(windows, enum_SortingLayer::UILow));
    // Replaces the whole list, so the main screen's group is its only entry from here on.
    windows.CanvasGroupList = {windows.BaseScreenUI_->Object().AddComponent<CanvasGroup>()};
    Game().AutoManager_ = windows.BaseScreenUI_->Object().AddComponent<AutoManager>();
    // The joystick is a child of the main screen and so is hidden along with it, while
    // PlayerControl holds the reference through which it is read.
    Game().playerControl->joystick = Templates::Make<Joystick>("Joystick", &windows.BaseScreenUI_->Object());
    windows.UI_SaveMode_SaveModeCon =
        Templates::Make<SaveModeCon>("SaveModeCon", LayerOf(windows, enum_SortingLayer::UIMiddle));
}

// What lies over the main screen, from back to front.
void BuildLayersAbove(UIManager& windows) {
    // For windows that needn't be made when they are first wanted, see UIManager_Windows.cpp. So far there are none.
    SceneObject::Create("UIConStorage", &windows.Object())->SetActive(false);
    // The windows of PlayUIManager (the older ones) lie over the main screen, as those of UIManager do.
    Ref<RectTransform> older = RectTransform::Create("OlderWindows", LayerOf(windows, enum_SortingLayer::UIMiddle));
    // Stretched over the whole layer, so that the older windows are laid out against the full
    // area.
    older->Stretch();
    Game().PlayUIManager_->LayWindowsInto(&older->Object());
    // Messages lie over the windows of both managers.
    Game().PlayUIManager_->NoticeAlarmManager_->Object().SetParent(&windows.Object(), Keep::Local);
    // This and the next parts hang directly on the UIManager's object and not in one of its
    // layers. Their order here is their order on the screen: the notices lie furthest back and the
    // messages about stats in front. BaseScreenUI_ must exist by now, as two of them are stored in
    // it.
    Game().PlayUIManager_->SimpleAlarmManager_->Object().SetParent(&windows.Object(), Keep::Local);
    windows.BaseScreenUI_->_MsgMover = Templates::Make<MsgMover>("MsgMover", &windows.Object());
    windows.BaseScreenUI_->statMessage_Management =
        Templates::Make<StatMessage_Management>("StatMessage_Management", &windows.Object());
}

// The order of the steps matters. The managers come first because the rest writes into Game(),
// then the canvases, then PlayUI and UIManager, whose parts the Build functions below move and
// connect.
void BuildLogin() {
    BuildManagers();
    BuildCameras();
    Ref<SceneObject> canvas = MakeCanvas("Canvas_Login", CanvasOrder::Windows);
    Ref<SceneObject> cover = MakeCanvas("Canvas_UICover", CanvasOrder::OverWindows);
    // The blur's 500 lies between the windows (200) and the cover (600), so what is on the cover
    // is drawn in front of it.
    Ref<SceneObject> blur = MakeCanvas("Canvas_UI_Blur", CanvasOrder::Blurred);
    Game().FadeInOutManager_ = Templates::Make<FadeInOutManager>("FadeInOutManager", cover);

    Ref<SceneObject> play = Templates::Make("PlayUI", canvas);
    Game().PlayUIManager_ = play->GetComponent<PlayUIManager>();
    auto windows = Templates::Make<UIManager>("UIManager", canvas);
    windows->Object().AddComponent<CanvasGroup>();
    // Must be set before BuildMainScreen, which passes it on to HudManage.
    windows->_MainCanvasTr = canvas->GetComponent<RectTransform>();
    Game().PlayUIManager_->TestUIContainer = windows->Object().FindChild("TestUIContainer");
    BuildNotices(*windows, cover);
    BuildMainScreen(*windows);
    windows->uISoundManager = windows->Object().AddComponent<UISoundManager>();
    BuildLayersAbove(*windows);
    // Hidden only now, after BuildLayersAbove has moved the alarm managers out to the UIManager's
    // object. Left below PlayUI, they would be hidden with it.
    play->SetActive(false);
    // Hands SceneProcess the roots of what was made, as this function marks none of them with
    // KeepAcrossScenes itself. LoginUI is made within this list, after UIManager on the same
    // canvas, and so lies in front of the game's windows.
    SceneProcess::instance->NewlyMade = {.Manager = &Game().Object(),
                                         .NetworkManager = &Game().networkMain->Object(),
                                         .Canvas = canvas,
                                         .Canvas_UICover = cover,
                                         .Canvas_UI_Blur = blur,
                                         .PlayUI = play,
                                         .UIManager_ = &windows->Object(),
                                         .LoginUI = Templates::Make("LoginUI", canvas)};
}

// Builds a chain of three objects: MapContainer, below it MapInfoControl, and below that "Map"
// with the MapControl. It needs a GameMain that has outlived the login scene, because the result
// is stored there.
void BuildMap() {
    auto container = SceneObject::Create("MapContainer")->AddComponent<MapContainer>();
    auto control = Part<MapInfoControl>(&container->Object(), "MapInfoControl");
    // This field holds the plain object "Map", in spite of its name, and not the MapContainer
    // component above it.
    control->_MapContainer = SceneObject::Create("Map", &control->Object());
    control->_MapControl = control->_MapContainer->AddComponent<MapControl>();
    container->_MapInfoControl = control;
    Game()._MapContainer = container;
}

// The value is never used; initialising it is what registers the scenes when the program starts.
// That works in any order of the source files, because Scenes keeps its builders in a static that
// is made at the first call. Each function runs later, when its scene is due and the objects of
// the last one have been destroyed.
const bool registered = [] {
    Scenes::Register(SceneName::Update, BuildUpdate);
    Scenes::Register(SceneName::Login, BuildLogin);
    // The empty function is enough: loading this scene destroys the objects of the last one and
    // puts nothing in their place.
    Scenes::Register(SceneName::Unload, [] {});
    Scenes::Register(SceneName::Map, BuildMap);
    return true;
}();
} // namespace
