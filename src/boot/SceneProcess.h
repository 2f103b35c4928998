// Controls the start of the client and all changes of the scene: version check, content packs, tables, then one scene
// after the other behind loading screens. It is made with the first scene and lives as long as the client. Other parts
// of the client ask for scenes through game/SceneOrders.h.
#pragma once

#include "engine/Callback.h"
#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/enums/Interface.h"
#include "ui/framework/Delegates.h"

class AudioSource;
class ContentPack;
class LoadingUIManager;
class PackRequest;
class Server_InspectionCon;
class Text;
struct PackLine;
struct TextAsset;

class SceneProcess : public Component {
public:
    static Ref<SceneProcess> instance;

    // Begins with GetVersion if the options name a web service, else with UpdateProcess.
    void GameStart();

    // --- Changing scenes (SceneProcess_Scenes.cpp); game/SceneOrders.h explains the orders
    // strMapInfoIndex: the map's number in four digits; empty for the sign-in. Of the loading pictures only that of
    // castles is shown by its name: any other stands for a picture of the story's present chapter.
    void ChangeScene(const std::string& sceneName, const std::string& strLoadngImage,
                     const std::string& strMapInfoIndex);
    std::string GetRandomString(); // the name of a random loading picture
    Routine FadeLogout();          // from the game to the sign-in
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

protected:
    void Created() override;
    void Started() override;

private:
    // --- Start-up (SceneProcess_Start.cpp)
    Routine Begin();
    Routine GameRatingScreenStart(); // shown for some seconds over everything else
    Routine GetVersion();      // asks the web service whether this client may start, and for the servers' addresses
    Routine UpdateProcess();   // fetches the content packs if the client uses any, and goes on to the sign-in
    std::string GetServerIP(); // "GetVersion" if the version check names the game server
    void Notice(enum_BtnType buttons, const std::string& text, Callback<void(bool)> answer,
                const std::string& title = UsualWords);
    // If the version check doesn't let the client start, tells the player why and returns true.
    bool TellIfRefused(int result, const class Json& answer);
    void ReadAlways(const class Json& answer); // what the answer says even to a client that may not start
    bool ReadAddresses(const class Json& answer);
    void ReadKey(const std::string& value1, const std::string& value2, const std::string& value3);
    // The player's answers to questions.
    void SoftUpdate_ConfirmRecive(bool bConfirm); // yes: opens the store, which has a newer client; no: goes on
    void Connect_ConfirmRecive(bool bConfirm);    // yes: begins the large download; no: ends the client
    void Connect_ConfirmRecive2(bool bConfirm);   // whether he wants the smaller content packs
    // Tells the player that the connection is lost, and ends the client once he has read it.
    void TellConnectionLost() { CheckInternet(); }
    void CheckInternet(); // checks nothing, but does what TellConnectionLost says
    void CheckInternet_ConfirmRecive();

    // --- Content packs (SceneProcess_Packs.cpp, SceneProcess_Loaders.cpp)
    // Fetches the list of packs, then begins BundleDownLoad. The player is asked before a large download.
    Routine DownLoad_Assetbundle_list();
    Routine InitAddressable();     // asks the content service which maps there are
    void MeasureDownload();        // adds up what has to be fetched
    void SetPrevDownSize();        // if an earlier download was broken off, its progress bar goes on from there
    Routine BundleDownLoad();      // fetches and opens everything, and goes on to the sign-in
    Routine AssetBundleLoad_New(); // its work: the packs of the list one after the other, then the maps
    void OpenWhatIsThere();        // starts opening the packs that are on the disk already, before their turn comes
    Routine TakeOver(PackLine line);
    Routine FetchMaps();
    void ClearCache();                            // deletes all packs from the disk, so that they are fetched again
    void ClearCache_ConfirmRecive(bool bConfirm); // does that if the player wants it, and starts again in any case
    // Each of these opens one pack of the list. The texts of `line` are already in the player's language.
    Routine LoadDataInfoFromBundle(PackLine line);
    Routine LoadSpriteAtlasDataFromBundle(PackLine line);
    Routine LoadTextDataFromBundle(PackLine line);            // the pack of the tables
    std::shared_ptr<PackRequest> Fetch(const PackLine& line); // goes on with the one in `opening`, if it is there
    Routine AwaitPack(std::shared_ptr<PackRequest> request, PackLine line); // shows its progress
    void PackLoaded(const PackLine& line);                                  // notes its version on this device
    void TellBrokenTables();
    Routine IE_LoadTextData(List<std::shared_ptr<TextAsset>> textData); // reads the tables from their texts
    Routine TablesInLanguage();                        // reads them again if the player has chosen another language
    void SaveTextDataHash(const TextAsset& textAsset); // for the sign-in: the server compares some tables with its own
    // Reads a sheet of texts: "Localization" belongs to the client's own text source, "Localization_JP" to the source
    // whose name has the same ending.
    static void UpdateLangouageSouce_New(const TextAsset& BasetextAsset);
    static void AfterUpdate_Set(); // writes all labels again that show a translated text

    // --- The steps of a change of the scene (SceneProcess_Scenes.cpp)
    struct SceneChange {
        std::string Scene;
        int Map;         // 0 for the sign-in
        bool IsOfCastle; // whether the loading picture is that of castles
    };
    void GoScene_Tavrin_Login(); // from the start to the sign-in
    Routine StartLoad(SceneChange to);
    void LeaveField(); // removes everybody and everything from the field
    Routine BeginLoadScene(std::string sceneName, bool isOfCastle);
    Routine AwaitQuests(); // the server sends them before the field
    Routine LoadAndEnter(SceneChange to);
    Routine LoadScene(std::string sceneName);
    Routine EndLoadScene_Login();
    Routine TakeUpObjects();
    void ShowOnlyLogin();
    void ForgetCharacter();
    Routine BeginLogin(); // plays the opening film before the first sign-in
    Routine EndLoadScene_Game(int mapNumber);
    Routine AwaitCharacter();
    Routine FinishLoad(std::string sceneName);
    Routine AwaitMap();
    Routine loadingUIOff(bool isFromLogin); // (SceneProcess_Uncovering.cpp)
    Routine DailyDungeonCheck();
    Routine PartyDungeonCheck();
    // Whether another change is waiting while this one leads to a map. Then it isn't worth waiting for that map, so
    // each step asks this before it begins, and while it waits.
    bool IsOvertaken() const { return leadsToMap && waitingChange; }

    // --- The loading screen (SceneProcess_Progress.cpp)
    void GetLoadingUI(); // finds the loading screen and shows it; its picture stays hidden until a scene loads
    // The bar of the screen itself, for downloads. progress: from 0 to 1, or NoBar
    static constexpr float NoBar = -1;
    void SetLoadingUI(const std::string& Explain, float progress);
    // Shows how far the download has come. curSize: how many megabytes of the present pack have arrived. In the text,
    // "@" stands for the step, "※" for the number of steps, "#" for the megabytes so far and "$" for all.
    void SetFakeLoading(std::string strDownExplain, float curSize);
    struct FakeInfo {
        float fakeRate;                  // the finished part of the whole download, from 0 to 1
        float fakeLeftSize, fakeCurSize; // left, and done so far; in megabytes
    };
    FakeInfo GetFakeInfo(float curSize) const;
    // The bar in the loading picture, for changes of the scene, from 0 to 1.
    void SetBar(float value);
    float Bar() const;
    static constexpr float SceneIsThere = 0.3f; // the bar when the scene is loaded; the rest is for the map
    void FakeProgressCall(); // lets the bar creep forward while nobody knows how long loading will take
    Routine FakeProgress();

    // --- The content
    std::string webBundleURL, gainedKey, gainedIv; // from the version check: its address, and the key of the tables
    List<std::string> assetbundle_list;            // the lines of the list, one for each pack
    // How many lines of a new list have no opened pack yet; of a known list none count, and it falls below 0. Only with
    // 0 the device notes that it knows the list. Lines that are no pack, such as a version, are counted, too, so a list
    // with such lines stays new: each start then measures it again, and finds nothing to fetch.
    int assetbundle_DownLoadCheck = 0;
    int bundleIndex = 0, bundleDownloadCnt = 0; // how many steps are done, and how many there are
    // In megabytes: the size of the download, how much has arrived, and the size of an earlier download that was broken
    // off.
    float fBundleDownLoadSize = 0, fDownloadedSize = 0, prevTotalDownloadSize = 0;
    // Under this name the device remembers the size of a download.
    static constexpr const char* DownloadBefore = "PrevDownSize";
    // From this size on the player is asked before the download, and sees a film during it.
    static constexpr float LargeDownload = 10; // in megabytes
    bool IsLargeDownload() const { return fBundleDownLoadSize > LargeDownload; }
    // Packs on the disk that are being opened before their turn.
    Dictionary<std::string, std::shared_ptr<PackRequest>> opening;
    List<std::shared_ptr<TextAsset>> tableTexts;
    std::string tableLanguage; // the language in which the tables were read

    // --- The scenes
    // Objects that are kept when the scene changes.
    Ref<SceneObject> Manager, NetworkManager, PlayUI, UIManager_, LoginUI, Canvas, Canvas_UICover, Canvas_UI_Blur;
    std::string _strLoadingPrefabName; // the name of the loading picture
    bool comesFromLogin = false;       // whether the scene before was the sign-in
    bool isStarting = true;            // true until the player has seen something besides loading screens
    RunningRoutine progress, change, uncovering;
    bool leadsToMap = false;                  // whether the last change does, and not to the sign-in
    std::optional<SceneChange> waitingChange; // a change that was asked for while another one was running
    // Ready: the server knows that the map is loaded, and can let the character in.
    enum class MapLoad : uint8_t { None, UnderWay, Ready } mapLoad = MapLoad::None;
};
