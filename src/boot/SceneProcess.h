// Controls the start of the client and all changes of the scene: the version check, the content packs (ContentUpdate),
// then one scene after the other behind loading screens. It is made with the first scene and lives as long as the
// client. Other parts of the client ask for scenes through game/SceneOrders.h.
#pragma once

#include "engine/Callback.h"
#include "engine/Component.h"
#include "engine/Containers.h"
#include "game/SceneOrders.h"
#include "protocol/enums/Interface.h"
#include "ui/framework/Delegates.h"

class AudioSource;
class ContentUpdate;
class LoadingUIManager;
class Server_InspectionCon;
class Text;

struct SceneChange {
    std::string Scene;
    int Map = 0;             // 0 for the sign-in
    bool IsOfCastle = false; // the loading picture is that of castles, and not one of the story's present chapter

    bool IsLogin() const { return Scene == SceneName::Login; } // else it leads to a map
};

// What the scene of the sign-in makes for all scenes until the next sign-in.
struct KeptObjects {
    Ref<SceneObject> Manager, NetworkManager, Canvas, Canvas_UICover, Canvas_UI_Blur;
    Ref<SceneObject> PlayUI, UIManager_, LoginUI; // in Canvas
};

class SceneProcess : public Component {
public:
    static Ref<SceneProcess> instance;

    // Begins with GetVersion if the options name a web service, else with UpdateProcess.
    void GameStart();
    // A notice or a question during the start.
    void Notice(enum_BtnType buttons, const std::string& text, Callback<void(bool)> answer,
                const std::string& title = UsualWords);

    // --- Changing scenes (SceneProcess_Scenes.cpp); game/SceneOrders.h explains the orders
    void ChangeScene(SceneChange to);
    void GoScene_Tavrin_Login(); // from the start to the sign-in
    Routine FadeLogout();        // from the game to the sign-in
    bool IsLoading() const { return change.IsRunning(); }
    bool IsLoadingMap() const { return mapLoad != MapLoad::None; }
    void TellMapReadyAgain();

    // --- Parts of the first scene
    Ref<Text> Text_Log, Text_UpdateScene;
    Ref<Server_InspectionCon> _Server_InspectionCon;
    Ref<AudioSource> UpdateAndLogin_AudioSource;
    Ref<SceneObject> GameRatingScreen;
    Ref<SceneObject> loadingUI; // the loading screen, and its component
    Ref<LoadingUIManager> _LoadingUIManager;

    KeptObjects NewlyMade; // from the builder of the sign-in's scene (scenes/Scenes.cpp); TakeUpObjects takes them

protected:
    void Created() override;
    void Started() override;

private:
    // --- Start-up (SceneProcess_Start.cpp)
    Routine Begin();
    Routine GameRatingScreenStart(); // shown for some seconds over everything else
    Routine GetVersion();      // asks the web service whether this client may start, and for the servers' addresses
    Routine UpdateProcess();   // fetches the content packs if the client uses any, and goes on to the sign-in
    std::string GetServerIP(); // the game server's address where no version check names it
    // If the version check doesn't let the client start, tells the player why and returns true.
    bool TellIfRefused(int result, const class Json& answer);
    void ReadAlways(const class Json& answer); // what the answer says even to a client that may not start
    bool ReadAddresses(const class Json& answer);
    void ReadKey(const std::string& value1, const std::string& value2, const std::string& value3);
    void SoftUpdate_ConfirmRecive(bool bConfirm); // yes: opens the store, which has a newer client; no: goes on

    // --- The steps of a change of the scene (SceneProcess_Scenes.cpp)
    Routine StartLoad(SceneChange to);
    void LeaveField(); // removes everybody and everything from the field
    Routine BeginLoadScene();
    std::string GetRandomString(); // the name of a loading picture for the story's present chapter
    Routine AwaitQuests();         // the server sends them before the field
    Routine LoadAndEnter();
    Routine LoadScene();
    Routine EndLoadScene_Login();
    Routine TakeUpObjects();
    void ShowOnlyLogin();
    Routine BeginLogin(); // plays the opening film before the first sign-in
    Routine EndLoadScene_Game();
    Routine AwaitCharacter();
    Routine FinishLoad();
    Routine AwaitMap();
    Routine loadingUIOff(bool isFromLogin); // (SceneProcess_Uncovering.cpp)
    Routine DailyDungeonCheck();
    Routine PartyDungeonCheck();
    // Whether another change is waiting while this one leads to a map. Then it isn't worth waiting for that map, so
    // each step asks this before it begins, and while it waits.
    bool IsOvertaken() const { return !present.IsLogin() && waitingChange; }

    // --- The loading screen (SceneProcess_Progress.cpp)
    void GetLoadingUI(); // finds the loading screen and shows it; its picture stays hidden until a scene loads
    // The bar in the loading picture, for changes of the scene, from 0 to 1.
    void SetBar(float value);
    float Bar() const;
    static constexpr float SceneIsThere = 0.3f; // the bar when the scene is loaded; the rest is for the map
    void FakeProgressCall(); // lets the bar creep forward while nobody knows how long loading will take
    Routine FakeProgress();

    Ref<ContentUpdate> content;
    KeptObjects kept;
    std::string _strLoadingPrefabName; // the name of the loading picture
    bool comesFromLogin = false;       // whether the scene before was the sign-in
    RunningRoutine progress, change, uncovering;
    SceneChange present;                      // the change that is running, or was the last one
    std::optional<SceneChange> waitingChange; // a change that was asked for while another one was running
    // Ready: the server knows that the map is loaded, and can let the character in.
    enum class MapLoad : uint8_t { None, UnderWay, Ready } mapLoad = MapLoad::None;
};
