// Leads through start-up, scenes and loading screens: version check, content packs, tables, then one scene after the
// other. It is made with the first scene and lives as long as the client.
#pragma once

#include "engine/Callback.h"
#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/enums/Login.h"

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
    // --- Start-up (SceneProcess_Start.cpp)
    void GameStart();
    Routine GetVersion();
    Routine UpdateProcess();
    void SoftUpdate_ConfirmRecive(bool bConfirm);
    void Connect_ConfirmRecive(bool bConfirm);
    void Connect_ConfirmRecive2(bool bConfirm); // whether the lighter content is wanted
    std::string GetServerIP();                  // "GetVersion" when the version check will tell
    Routine GameRatingScreenStart();            // for a short while over whatever is seen then
    void CheckInternet();                       // the connection is lost: a notice, and the end of the client
    void CheckInternet_ConfirmRecive();

    // --- Content packs (SceneProcess_Packs.cpp, SceneProcess_Loaders.cpp)
    Routine DownLoad_Assetbundle_list();
    Routine BundleDownLoad();
    Routine AssetBundleLoad_New();
    Routine InitAddressable();
    void SetPrevDownSize(); // a download that was broken off goes on where its bar stood
    void ClearCache();
    void ClearCache_ConfirmRecive(bool bConfirm);
    // Each takes over one pack of the list, whose texts are in the player's language by now.
    Routine LoadDataInfoFromBundle(PackLine line);
    Routine LoadSpriteAtlasDataFromBundle(PackLine line);
    Routine LoadTextDataFromBundle(PackLine line);
    Routine IE_LoadTextData(List<std::shared_ptr<TextAsset>> textData);
    void SaveTextDataHash(const TextAsset& textAsset); // the server looks at some tables when the player signs in
    // Takes over a sheet of texts: "Localization" is for the client's own source, "Localization_JP" for the one of that
    // name with the same ending.
    static void UpdateLangouageSouce_New(const TextAsset& BasetextAsset);
    static void AfterUpdate_Set(); // labels that show a term are written anew
    Routine TablesInLanguage();    // reads the tables again when the player has chosen another

    // --- Changing scenes (SceneProcess_Scenes.cpp)
    // What is asked for from outside: game/SceneOrders.h.
    void ChangeScene(const std::string& sceneName, const std::string& strLoadngImage,
                     const std::string& strMapInfoIndex);
    bool TakesMapOrder();
    bool IsLoading() const { return change.IsRunning(); }
    void GoScene_Tavrin_Login();
    Routine FadeLogout();
    std::string GetRandomString(); // the name of a picture

    // --- The loading screen (SceneProcess_Progress.cpp)
    void GetLoadingUI(); // takes it up and shows it; a picture is chosen, but hidden until something loads
    static constexpr float NoBar = -1;
    void SetLoadingUI(const std::string& Explain, float progress);
    // How far the download has come, with so many megabytes of the pack that is being fetched. The text says where its
    // numbers go: "@" of "※" steps, "#" of "$" megabytes.
    void SetFakeLoading(std::string strDownExplain, float curSize);
    struct FakeInfo {
        float fakeRate;                  // of all that is to be fetched, 0 to 1
        float fakeLeftSize, fakeCurSize; // in megabytes
    };
    FakeInfo GetFakeInfo(float curSize) const;
    void FakeProgressCall(); // from now on the bar creeps, as nobody knows how long the rest takes

    static Ref<SceneProcess> instance;

    // --- What the version check brought beside game/ClientInfo.h
    std::string webBundleURL, gainedKey, gainedIv;

    // --- The update scene
    Ref<Text> Text_Log, Text_UpdateScene;
    Ref<Server_InspectionCon> _Server_InspectionCon;
    Ref<AudioSource> UpdateAndLogin_AudioSource;
    Ref<SceneObject> GameRatingScreen;

    // --- The loading screen
    Ref<SceneObject> loadingUI;
    Ref<LoadingUIManager> _LoadingUIManager;

    // --- Objects that stay through changes of scene
    Ref<SceneObject> Manager, NetworkManager, PlayUI, UIManager_, LoginUI, Canvas, Canvas_UICover, Canvas_UI_Blur;

protected:
    void Created() override;
    void Started() override;

private:
    Routine Begin();
    void Notice(enum_BtnType buttons, const std::string& text, Callback<void(bool)> answer,
                const std::string& title = "baseValue"); // the usual one
    bool MayGoOn(int result, const class Json& answer);  // by the version check; else the player is told why
    void ReadAlways(const class Json& answer);
    bool ReadAddresses(const class Json& answer);
    void ReadKey(const std::string& value1, const std::string& value2, const std::string& value3);

    void OpenWhatIsThere(); // at once, while the packs are taken over one by one
    Routine TakeOver(PackLine line);
    Routine FetchMaps();
    Routine FetchPack(PackLine line, std::shared_ptr<PackRequest>* result);
    void PackLoaded(const PackLine& line);
    void TellBrokenTables();
    void MeasureDownload();

    struct SceneChange {
        std::string Scene, Picture, Map; // the map by its four digits; none for the sign-in
    };
    Routine StartLoad(SceneChange to);
    void LeaveField(); // and all who are on it
    Routine BeginLoadScene(std::string sceneName, std::string picture);
    Routine AwaitQuests();
    Routine LoadAndEnter(SceneChange to);
    Routine LoadScene(std::string sceneName);
    Routine EndLoadScene_Login();
    Routine TakeUpObjects();
    void ShowOnlyLogin();
    void ForgetCharacter();
    Routine BeginLogin(); // the first time after a film
    Routine EndLoadScene_Game(std::string strMapInfoIndex);
    Routine AwaitCharacter();
    Routine FinishLoad(std::string sceneName);
    Routine AwaitMap();
    Routine loadingUIOff(bool isFromLogin);
    Routine DailyDungeonCheck();
    Routine PartyDungeonCheck();
    // Another change waits: what the server still owes to the map that is being loaded isn't worth a wait.
    bool IsOvertaken() const { return mapLoad != MapLoad::None && waitingChange; }

    // Of the packs to fetch: so much that the player is asked before, and sees a film meanwhile.
    static constexpr float LargeDownload = 10; // megabytes
    bool IsLargeDownload() const { return fBundleDownLoadSize > LargeDownload; }
    // The bar of the picture, from 0 to 1.
    void SetBar(float value);
    float Bar() const;
    Routine FakeProgress();
    static constexpr float SceneIsThere = 0.3f; // the rest is for the map

    List<std::string> assetbundle_list;         // its lines, one for each pack
    int assetbundle_DownLoadCheck = 0;          // lines of a new list whose pack hasn't been taken over
    int bundleIndex = 0, bundleDownloadCnt = 0; // steps that are done, and all of them
    // In megabytes: what is to be fetched, what of it has come, and the whole of a download that was broken off before.
    float fBundleDownLoadSize = 0, fDownloadedSize = 0, prevTotalDownloadSize = 0;
    static constexpr const char* DownloadBefore = "PrevDownSize"; // how the device keeps that
    std::string _strLoadingPrefabName;                            // the picture
    List<std::shared_ptr<TextAsset>> tableTexts;
    std::string tableLanguage;                                     // in which they were read
    Dictionary<std::string, std::shared_ptr<PackRequest>> opening; // packs on the disk, ahead of their turn
    bool comesFromLogin = false;                                   // the scene before was that of the sign-in
    bool isStarting = true;                                        // nothing but loading screens has been seen
    RunningRoutine progress, change, uncovering;
    std::optional<SceneChange> waitingChange; // asked for while another one runs
    // Ready: the server has been told and shall let the character in.
    enum class MapLoad : uint8_t { None, UnderWay, Ready } mapLoad = MapLoad::None;
};
