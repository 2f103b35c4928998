// Changing from one scene to the next, behind the loading screen.
#include "boot/SceneProcess.h"

#include "boot/ContentUpdate.h"
#include "boot/SceneLoaded.h"
#include "engine/App.h"
#include "engine/Assets.h"
#include "engine/Audio.h"
#include "engine/ContentPack.h"
#include "engine/FrameTimes.h"
#include "engine/Numbers.h"
#include "engine/template/Templates.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Tween.h"
#include "game/ClientInfo.h"
#include "game/ComeBackTo.h"
#include "game/GameOption.h"
#include "game/SceneOrders.h"
#include "game/StartMusic.h"
#include "game/state/DungeonVisits.h"
#include "game/state/OwnState.h"
#include "game/texts/Words.h"
#include "map/MapControl.h"
#include "map/MapInfoControl.h"
#include "map/MapObject.h"
#include "map/ObjectManage.h"
#include "net/DEFINE_URL.h"
#include "protocol/PackedValues.h"
#include "requests/NetworkMain.h"
#include "tables/DataHolder.h"
#include "ui/buffs/BuffInfoManager.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/NoticeAlarmManager.h"
#include "ui/login/LoadingUIManager.h"
#include "ui/login/LoginUIMnanger.h"
#include "ui/older/PlayUIManager.h"
#include "world/PC.h"
#include "world/camera/SceneCameras.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"
#include "world/field/NPCManage.h"

namespace {
// Carries out changes of the scene, to the sign-in or to a map, one at a time. ChangeScene runs
// StartLoad or keeps the order in waitingChange. StartLoad empties the field, covers the screen,
// loads the scene, sets up either the sign-in's objects or the map's ground, and uncovers the
// result; at its end it starts the waiting change. The steps share present, kept and mapLoad. On
// the way to a map they ask IsOvertaken between steps and in their waits, so a newer order cuts
// the old one short.
void SetInterfaceAlpha(const Ref<UIManager>& windows, float alpha) {
    if (!windows) return;
    if (Ref<CanvasGroup> group = windows->GetComponent<CanvasGroup>()) group->SetAlpha(alpha);
}
// Accepts null, and empties the caller's reference, so that later tests of the kept objects see
// that this one is gone.
void Destroy(Ref<SceneObject>& object) {
    if (object) SceneObject::Destroy(object);
    object = nullptr;
}
} // namespace

// If another change is running, the new one waits for it. Of several waiting changes only the last one is carried out:
// the others lead to places where the player isn't any more.
void SceneProcess::ChangeScene(SceneChange to) {
    if (change.IsRunning())
        waitingChange = std::move(to);
    else
        Start(change, StartLoad(std::move(to)));
}

// These do nothing if there is no SceneProcess, as in the scene of a tool.
void SceneOrders::GoToLogin() {
    if (SceneProcess::instance) SceneProcess::instance->ChangeScene({SceneName::Login});
}
void SceneOrders::GoToMap(int map, bool isCastle) {
    if (SceneProcess::instance) SceneProcess::instance->ChangeScene({SceneName::Map, map, isCastle});
}
void SceneOrders::LeaveToLogin() {
    if (SceneProcess::instance) SceneProcess::instance->Start(SceneProcess::instance->FadeLogout());
}
bool SceneOrders::IsLoading() {
    return SceneProcess::instance && SceneProcess::instance->IsLoading();
}
bool SceneOrders::IsLoadingMap() {
    return SceneProcess::instance && SceneProcess::instance->IsLoadingMap();
}
void SceneOrders::TellMapReadyAgain() {
    if (SceneProcess::instance) SceneProcess::instance->TellMapReadyAgain();
}

void SceneProcess::TellMapReadyAgain() {
    // Repeats the message only after AwaitCharacter has sent it for the first time. Before that
    // the server would be told of a map that isn't loaded yet.
    if (mapLoad == MapLoad::Ready) Game().networkMain->SendMapLoadReady();
}

void SceneProcess::GoScene_Tavrin_Login() {
    if (_LoadingUIManager) _LoadingUIManager->SetLoadingUI(Words("SceneProcess.GoScene_Tavrin_Login.1433.22"), 0);
    ChangeScene({SceneName::Login});
}

Routine SceneProcess::FadeLogout() {
    if (!loadingUI) {
        GetLoadingUI();
        co_await Seconds(0.5f);
    }
    GameMain& game = Game();
    game.networkMain->LeaveServer();
    if (game.playerControl) game.playerControl->SetLock(true, "leaving the field");
    if (game.UIManager_) {
        // The camera and the sound stay when the scene ends, so they must leave the power-saving mode.
        game.UIManager_->SetSaveMode(false);
        game.UIManager_->Object().SetActive(false);
    }
    // Without a loading screen there is nothing to fade, so the change is ordered at once.
    // Otherwise this routine ends with the start of the fade and doesn't order the change itself.
    if (!_LoadingUIManager) {
        GoScene_Tavrin_Login();
        co_return;
    }
    loadingUI->SetActive(true);
    if (_LoadingUIManager->ProgressBg) _LoadingUIManager->ProgressBg->SetActive(false);
    _LoadingUIManager->StartFadeOut_Logout();
}

// --- The steps of a change

void SceneProcess::LeaveField() {
    // A change can begin while there is no GameMain. Then there is no field to empty, and the
    // change goes on.
    if (!GameMain::Instance) return Log::Info("GameMain is missing");
    if (const Ref<PlayUIManager> older = Game().PlayUIManager_; older && older->NoticeAlarmManager_)
        older->NoticeAlarmManager_->SceneMove();
    Guarded("UnLoadNpcInfo", [&] {
        if (Game().npcManage) Game().npcManage->UnLoadNpcInfo();
        if (Game()._FieldObjectManage) Game()._FieldObjectManage->RemoveAllFieldObject();
        if (Game()._ObjectManage) Game()._ObjectManage->Clear();
    });
}

Routine SceneProcess::StartLoad(SceneChange to) {
    const double started = Clock::ExactRealTime();
    // Must come before the other steps: they, and IsOvertaken too, read the target from here.
    present = std::move(to);
    ClientInfo::SetLog("SceneProcess/BeginLoadScene : " + present.Scene);
    LeaveField();
    // Makes IsLoadingMap true for maps only. An overtaken change doesn't set this back to None;
    // the StartLoad that follows it sets the value anew.
    mapLoad = present.IsLogin() ? MapLoad::None : MapLoad::UnderWay;
    co_await BeginLoadScene();
    if (!present.IsLogin()) co_await AwaitQuests();
    // IsOvertaken is false on the way to the sign-in, so that change runs to its end even if
    // another one waits. On the way to a map, loading and finishing are each left out once a newer
    // order is there.
    if (!IsOvertaken()) co_await LoadAndEnter();
    if (!IsOvertaken()) {
        mapLoad = MapLoad::None;
        co_await FinishLoad();
    }
    Log::Info("{} ms", TruncateToInt<int>((Clock::ExactRealTime() - started) * 1000));
    const Ref<BaseScreenUI> screen = MainScreen();
    if (!present.IsLogin() && screen && screen->BuffInfoManager_) screen->BuffInfoManager_->SetBuffIcon();
    if (!waitingChange) co_return;
    // The order is taken out before the next run begins. If it stayed, a run to a map would count
    // as overtaken from its first step.
    SceneChange next = *std::exchange(waitingChange, std::nullopt);
    // Doesn't go through ChangeScene, because this routine is itself still running: the order
    // would be put back into waitingChange with nobody left to start it.
    Start(change, StartLoad(std::move(next)));
}
Routine SceneProcess::AwaitQuests() {
    // GameMain and the connection are tested anew in each frame, as they may go away during the
    // wait; it then ends instead of reading the flag through null.
    while (!IsOvertaken() && GameMain::Instance && Game().networkMain && Game().networkMain->bLoadWait)
        co_await NextFrame();
}
Routine SceneProcess::LoadAndEnter() {
    if (present.IsLogin()) co_await content->TablesInLanguage();
    ClientInfo::SetLog("SceneProcess/LoadScene : " + present.Scene);
    co_await LoadScene();
    ClientInfo::SetLog("SceneProcess/EndLoadScene : " + present.Scene);
    if (present.IsLogin())
        co_await EndLoadScene_Login();
    else
        co_await EndLoadScene_Game();
}

Routine SceneProcess::BeginLoadScene() {
    if (!loadingUI) {
        GetLoadingUI();
        co_await NextFrame();
    }
    // Otherwise the end of the previous change would hide the loading screen.
    Stop(uncovering);
    // A tween that is still running would go on changing the cover, so it is ended before the
    // cover is hidden.
    if (const Ref<Image>& cover = _LoadingUIManager->_Fade_Image) {
        Tween::KillOf(cover);
        cover->Object().SetActive(false);
    }
    loadingUI->SetActive(true);
    _LoadingUIManager->GiveWay(); // ends a fade from the previous place that would wait for ever
    const std::string strLoadngImage = present.IsOfCastle ? "Loading_Castle" : GetRandomString();
    _LoadingUIManager->SetStringPrefab(true, strLoadngImage);
    if (present.IsOfCastle)
        _LoadingUIManager->SetLoadingRandomText_Castle();
    else
        _LoadingUIManager->SetLoadingRandomText(!present.IsLogin());
    if (_LoadingUIManager->ProgressBg) {
        _LoadingUIManager->ProgressBg->SetActive(true);
        // ShowOnlyLogin needs this name to show the same picture again after the scene has loaded.
        _strLoadingPrefabName = _LoadingUIManager->ProgressBg->Name();
    }
    SetBar(0);
    if (present.IsLogin()) {
        // The sign-in's scene makes these objects anew.
        Destroy(kept.Manager);
        // The canvases stay for now; TakeUpObjects removes them when their successors have been
        // made.
        Destroy(kept.NetworkManager);
        Destroy(kept.PlayUI);
        Destroy(kept.UIManager_);
    } else if (!kept.Manager || !kept.NetworkManager || !kept.Canvas || !kept.Canvas_UICover)
        Log::Error("UI Null");
    // Gives the removed objects a frame in which to end before the loading begins.
    co_await NextFrame();
}

std::string SceneProcess::GetRandomString() {
    return _LoadingUIManager->GetLoadingPrefabsName();
}

Routine SceneProcess::LoadScene() {
    const std::string sceneName = present.Scene;
    Log::Info("{}", sceneName);
    co_await NextFrame();
    if (!present.IsLogin()) {
        // The scene Unload is loaded and awaited first, so the new map isn't begun until the old
        // scene has been replaced.
        std::shared_ptr<SceneLoad> emptying = Scenes::Load(SceneName::Unload);
        // A FakeProgress from the previous change would write its own value over the 0 in the next
        // frame.
        Stop(progress);
        SetBar(0);
        co_await Done(emptying);
    }
    SetBar(0);
    // In seconds; if the frame has already taken longer, the next step waits for another frame.
    constexpr double Long = 0.004;
    // Each call moves the bar from where it stands towards SceneIsThere by the share in time,
    // which is full after two seconds. With the bar at 0.1 and time at 0.25 it goes to 0.1 + 0.2 *
    // 0.25 = 0.15. Both loops below use this one lambda, so time runs on from the first to the
    // second.
    auto advance = [this, time = 0.f]() mutable {
        time += Clock::FrameTime() * 0.5f;
        SetBar(Lerp(Bar(), SceneIsThere, Clamp01(time)));
    };
    // A template is finished with when MakeAhead returns true in a frame that has taken no more
    // than 4 ms so far. After a longer frame MakeAhead is called again for the same template, so
    // it must bear a call after it has returned true.
    if (present.IsLogin())
        for (const char* large : {"PlayUI", "BaseScreenUI"})
            while (!Templates::MakeAhead(large) || FrameTimes::SinceBegan() > Long) {
                co_await NextFrame();
                advance();
            }
    std::shared_ptr<SceneLoad> load = Scenes::Load(sceneName);
    while (!load->IsDone()) {
        co_await NextFrame();
        advance();
    }
    FakeProgressCall();
}

Routine SceneProcess::EndLoadScene_Login() {
    // Has to come first: it fills kept, from which the following lines take LoginUI and
    // UIManager_.
    co_await TakeUpObjects();
    ShowOnlyLogin();
    GameMain& game = Game();
    game.UIManager_ = kept.UIManager_ ? kept.UIManager_->GetComponent<UIManager>() : nullptr;
    // The windows stay transparent during the sign-in; FinishLoad sets them to 1 when a map is
    // entered.
    SetInterfaceAlpha(game.UIManager_, 0);
    game.networkMain->SetNetKey(DEFINE_URL::netKey);
    co_await BeginLogin();
}

// Keeps the objects of the sign-in's scene for the whole game, and removes those from an earlier sign-in.
Routine SceneProcess::TakeUpObjects() {
    // LoginUI lies in the old Canvas, which is destroyed below but lasts until the end of the
    // frame, so it is hidden at once.
    if (kept.LoginUI) kept.LoginUI->SetActive(false);
    SceneCameras::TakeUp();
    for (Ref<SceneObject>* old : {&kept.Canvas, &kept.Canvas_UICover, &kept.Canvas_UI_Blur}) Destroy(*old);
    co_await NextFrame(); // the old objects end with this frame
    // Overwrites the last references to the earlier objects, so those must have been destroyed by
    // now. NewlyMade is left empty, and the same objects can't be taken up twice.
    kept = std::exchange(NewlyMade, {});
    kept.Canvas->SetName("Canvas"); // until now the one of the last sign-in had this name
    // PlayUI, UIManager_ and LoginUI aren't in this list because they lie in Canvas and are kept
    // along with it.
    for (const Ref<SceneObject>& root :
         {kept.Manager, kept.NetworkManager, kept.Canvas, kept.Canvas_UICover, kept.Canvas_UI_Blur}) {
        root->KeepAcrossScenes();
        root->SetActive(true);
    }
}
void SceneProcess::ShowOnlyLogin() {
    if (const Ref<SceneObject> first = Object().FindChild("FirstPicture"))
        first->SetActive(false); // it would cover the loading picture
    loadingUI->SetActive(true);
    _LoadingUIManager->SetStringPrefab(true, _strLoadingPrefabName);
    SetBar(1);
    kept.LoginUI->SetActive(true);
    if (kept.PlayUI) kept.PlayUI->SetActive(false);
    if (kept.UIManager_) kept.UIManager_->SetActive(false);
}
Routine SceneProcess::BeginLogin() {
    const Ref<LoginUIMnanger> login = kept.LoginUI->GetComponent<LoginUIMnanger>();
    LoginUIMnanger::instance = login;
    const bool returns = ComeBackTo::Characters.IsWanted() || ComeBackTo::Servers.IsWanted();
    // The film is left out for a player who comes back to the choice of characters or servers, and
    // once it is over. Where it plays, LoginStart waits until PlayOpening has ended.
    if (!returns && !_LoadingUIManager->IsVideoOver()) co_await _LoadingUIManager->PlayOpening();
    if (returns)
        login->SetLoginBGEffects(LoginUIMnanger::Scenery::Hidden);
    else
        login->CreateLoginBGEffects();
    login->LoginStart();
}

// Makes the ground and the objects of the map. If the map's file is missing, the field stays empty and loading goes on.
static void MakeGround(MapInfoControl& map, int number) {
    // Fills the number up to four digits: map 12 gives "Map_0012_Object". A longer number isn't
    // cut.
    const std::string strMapInfoIndex = fmt::format("{:04}", number), name = "Map_" + strMapInfoIndex + "_Object";
    const auto& pack = DataHolder::Instance().AssetBundle_Prefab_Map;
    // Null if the client uses no packs, the pack of the maps isn't open or it has no such text. No
    // container is made then, and EndLoadScene_Game tests for that.
    const std::shared_ptr<TextAsset> text = Client().UsesPacks() && pack ? pack->Load<TextAsset>(name) : nullptr;
    if (text)
        map._ObjectContainer = MapObject::Make(number, text->Text(), map._MapContainer, MapObject::Parts::ComeAndGo);
    if (!map._ObjectContainer) Log::Warning(" GameMain.instance.globalGrid.MapInfoControl 이 없습니다. : {}", name);
}

Routine SceneProcess::EndLoadScene_Game() {
    // Missing objects are logged, but the change goes on; that is why PlayUI and UIManager_ are
    // tested again below.
    if (!kept.Manager || !kept.NetworkManager || !kept.Canvas || !kept.UIManager_) {
        Log::Error("UI Null");
        co_await NextFrame();
    }
    if (kept.PlayUI) kept.PlayUI->SetActive(true);
    if (kept.UIManager_) kept.UIManager_->SetActive(true);
    GameMain& game = Game();
    const Ref<MapInfoControl> map = MapInfoControl::Loaded();
    MakeGround(*map, present.Map);
    const Int3 place = PackedValues::TileOf(game.MyPosition);
    if (map->_ObjectContainer) {
        map->_MapControl->SetMapObject(&map->_ObjectContainer->Object());
        map->EnterMap(place);
        map->AllObjectLoad();
    } else {
        // AwaitMap waits for this flag. If it stayed false on an empty field, the loading screen
        // would remain until another change was ordered.
        map->bCheck = true; // nothing more will be loaded for this map
    }
    co_await NextFrame();

    if (Ref<PC> me = OwnCharacter()) {
        float size = game.gameOption->TileSize;
        // Turns the tile into a place on the ground: with a TileSize of 2, tile (10, 4) gives {20,
        // 0, 8}.
        me->Object().SetPosition({size * static_cast<float>(place.X), 0, size * static_cast<float>(place.Y)});
    }
    if (game._ObjectManage) game._ObjectManage->CheckUpdate();
    game.SetTileMap();
    co_await NextFrame();
    if (!IsOvertaken()) co_await AwaitCharacter();
}
// Tells the server that the map is loaded, and waits until it lets the character in.
Routine SceneProcess::AwaitCharacter() {
    const Ref<NetworkMain> connection = Game().networkMain;
    connection->SendMapLoadReady();
    // Set after the message was sent, since TellMapReadyAgain takes Ready as leave to repeat it.
    mapLoad = MapLoad::Ready;
    while (!IsOvertaken() && connection->currentOrder != ProcessOrder::regen) co_await NextFrame();
    // Started on GameMain and not awaited, so this change can finish while MapLoadEnd is still
    // running.
    if (!IsOvertaken()) Game().Start(Game().MapLoadEnd());
}

Routine SceneProcess::FinishLoad() {
    // If the loading screen is hidden there is nothing to uncover. The quests and the dungeon
    // checks are then left out too, and comesFromLogin keeps its value.
    if (!loadingUI || !loadingUI->ActiveSelf()) co_return;
    if (!present.IsLogin()) {
        SetInterfaceAlpha(Game().UIManager_, 1);
        co_await AwaitMap();
        Guarded("quests after the scene", [] { InitQuestClick(); });
    }
    // Reads comesFromLogin before the next line overwrites it, so loadingUIOff gets true just for
    // a map that follows the sign-in. With the two lines swapped it would get false every time.
    Start(uncovering, loadingUIOff(!present.IsLogin() && comesFromLogin));
    comesFromLogin = present.IsLogin();
    Start(DailyDungeonCheck());
    Start(PartyDungeonCheck());
}
Routine SceneProcess::AwaitMap() {
    // Without a loaded MapInfoControl there is nothing to wait for. A newer order also ends the
    // wait, so the caller can't take the map as complete.
    const Ref<MapInfoControl> map = MapInfoControl::Loaded();
    while (map && !map->bCheck && !IsOvertaken()) co_await NextFrame();
}

Routine SceneProcess::DailyDungeonCheck() {
    co_await NextFrame();
    if (!GameMain::Instance) co_return; // the player has signed out during the last frame
    // Reading the flag also clears it, so one finished dungeon asks for its reward once and not
    // again after the next change.
    const bool isOver = std::exchange(OwnState<DailyDungeon>().bDungeonClearCheck, false);
    if (isOver) Game().networkMain->Daily_Dungeon_Reward();
}
Routine SceneProcess::PartyDungeonCheck() {
    co_await NextFrame();
    if (!GameMain::Instance) co_return;
    const bool isOver = std::exchange(OwnState<LeftPartyDungeon>().bPartyDungeonEndCheck, false);
    if (!isOver) co_return;
    // Read and cleared only after the flag for the end was found set; until then a result that is
    // already there stays for a later check.
    const bool isCleared = std::exchange(Game().bpartyDungeon_Clear, false);
    if (isCleared)
        UIManager::instance->Confirm_PartyDungeonResultCount();
    else
        Game().networkMain->PartyDungeon_Reward(0);
}
