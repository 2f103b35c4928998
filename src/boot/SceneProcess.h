// Leads through start-up, scenes and loading screens: version check, content packs, tables, then one scene after the
// other. It is made with the first scene and lives as long as the client.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class AudioSource;
class Camera;
class ContentPack;
class LoadingUIManager;
class PackRequest;
class Server_InspectionCon;
class Text;
struct AudioClip;
struct TextAsset;
enum class SoundPlayType : int32_t;
enum class enum_EditorDataType : int32_t;

class SceneProcess : public Component {
public:
    // --- Start-up (SceneProcess_Start.cpp)
    void GameStart();
    Routine GetVersion();
    Routine UpdateProcess();
    void SoftUpdate_ConfirmRecive(bool bConfirm);
    void Connect_ConfirmRecive(bool bConfirm);
    void UpdateAndLogin_AudioPlay(bool bPlay);
    void SetAudioVolume();
    std::string GetServerIP();
    std::string GetTestJWT(int arr);
    // A line in the log with the seconds since the client started.
    static void SetLog(const std::string& strLog, bool bClear = false, bool bAlarm = false);

    // --- Stores, versions, notices that end the client (SceneProcess_Stores.cpp)
    int getStore() const { return 4; } // the desktop client
    std::string getStoreURL() const;
    void StoreOpen();
    std::string GetVersionString() const;
    void SetCurServer(const std::string& name) { strCurServerName = name; }
    const std::string& GetCurServer() const { return strCurServerName; }
    void SetCurWorld(const std::string& name) { strCurWorldName = name; }
    const std::string& GetCurWorld() const { return strCurWorldName; }
    void CheckInternet();
    void Store_ConfirmRecive(bool);
    void Cafe_ConfirmRecive(bool);
    void TaiwanCSConfirm(bool);
    void DisConnect_ConfirmRecive(bool);
    void CheckInternet_ConfirmRecive(bool);

    // --- Content packs (SceneProcess_Packs.cpp, SceneProcess_Loaders.cpp)
    Routine DownLoad_Assetbundle_list();
    Routine BundleDownLoad();
    Routine AssetBundleLoad_New();
    Routine InitAddressable();
    void SetPrevDownSize();
    void ClearCache();
    void ClearCache_ConfirmRecive(bool bConfirm);
    Routine LoadDataInfoFromBundle(std::string bundleName, int bundleVer, float size, std::string strDownExplain,
                                   std::string strDownExplain2);
    Routine LoadSpriteAtlasDataFromBundle(int bundleVer, float size, std::string strDownExplain,
                                          std::string strDownExplain2);
    Routine LoadTextDataFromBundle(int bundleVer, float size, std::string strDownExplain, std::string strDownExplain2);
    Routine IE_LoadTextData(List<std::shared_ptr<TextAsset>> textData);
    void SaveTextDataHash(const TextAsset& textAsset);
    Routine LoadAudioClipDataFromBundle(int bundleVer, std::string clip, float size, std::string strDownExplain,
                                        std::string strDownExplain2, SoundPlayType _Type, bool bPlaying);
    const std::string& GetBundleURL();
    // Takes over a sheet of texts: "Localization" is for the client's own source, "Localization_JP" for the one of that
    // name with the same ending.
    static void UpdateLangouageSouce_New(const TextAsset& BasetextAsset);

    // --- Changing scenes (SceneProcess_Scenes.cpp)
    void ChangeScene(const std::string& sceneName, const std::string& strLoadngImage,
                     const std::string& strMapInfoIndex);
    // The server orders the map that is being loaded, as after a reconnection: the load tells when it is ready. False
    // when none is being loaded.
    bool TakesMapOrder();
    void GoScene_Tavrin_Login();
    void GetLoadingUI();
    void SetLoadingUI(const std::string& Explain, float progress); // -1 hides the bar
    void SetFakeLoading(std::string strDownExplain, float curSize);
    void GetFakeInfo(float curSize, float& fakeRate, float& fakeLeftSize, float& fakeCurSize);
    void FakeProgressCall();
    static bool IsLoadingScreenPlaying();
    static bool IsLoadingProgressShown(); // its background covers the screen

    // --- Films, cameras, pictures (SceneProcess_Looks.cpp)
    Routine OpeningVideo();
    void OpeningVideo_End();
    void ClickBundleVideoSoundOnOff();
    void SetCameraSaveMode(bool bSaveMode);
    void SetCameraFullUIMode(bool bFullMode); // behind a full window the world isn't drawn
    void PostProcess_Change(bool bActive);    // true for the look of the tutorial
    std::string GetRandomString();

    // --- Settings of this build
    int iVersion_Season = 1, iVersion_Client = 1, iVersion_Store = 1, iVersion_Bundle = 1, iVersion_SVN = 1;
    enum_EditorDataType EditorDataType{1}; // where content comes from

    // --- What the version check brought
    std::string strBundleURL, webBundleURL, gainedKey, gainedIv;
    bool IOSReview = false;
    std::string strCurServerName, strCurWorldName;

    // --- The update scene
    Ref<Text> Text_Log, Text_UpdateScene;
    Ref<Server_InspectionCon> _Server_InspectionCon;
    Ref<AudioSource> UpdateAndLogin_AudioSource;
    std::shared_ptr<AudioClip> UpdateClip;
    float fLoadingVolume = 1;

    // --- The loading screen
    Ref<SceneObject> loadingUI;
    Ref<LoadingUIManager> _LoadingUIManager;

    // --- Objects that stay through changes of scene
    Ref<SceneObject> Manager, NetworkManager, PlayUI, UIManager_, LoginUI, Canvas, Canvas_UICover, Canvas_UI_Blur;
    Ref<SceneObject> MainCamera_Login, PostProcess_Normal, PostProcess_Tutorial;
    Ref<Camera> Camera_UI, Camera_UI_Blur;
    uint32_t basicCullingMask = 0;

    // --- Digests of the tables, as signing in sends them
    Array<uint8_t, 480> textHashs;
    const Array<uint8_t, 480>& TextHashs() const { return textHashs; }

protected:
    void Created() override;
    void Started() override;

private:
    Routine Begin();
    void Notice(int buttons, const std::string& text, std::function<void(bool)> answer,
                const std::string& title = "baseValue");
    void ReadAlways(const class Json& answer);
    bool ReadAddresses(const class Json& answer);
    bool ReadKey(const std::string& value1, const std::string& value2, const std::string& value3);

    Routine FetchPack(std::string name, int version, float size, std::string downloading, std::string applying,
                      std::shared_ptr<PackRequest>* result);
    void PackLoaded(const std::string& name, int version);

    Routine StartLoad(std::string sceneName, std::string strLoadngImage, std::string strMapInfoIndex);
    void HoldAutomaticQuests(); // until the map is there
    Routine BeginLoadScene(std::string sceneName, std::string picture);
    Routine LoadScene(std::string sceneName);
    Routine EndLoadScene_Login();
    Routine EndLoadScene_Game(std::string strMapInfoIndex);
    Routine FinishLoad(std::string sceneName);
    Routine loadingUIOff();
    Routine FakeProgress();
    Routine DailyDungeonCheck();
    Routine PartyDungeonCheck();
    // Another change waits: what the server still owes to the map that is being loaded isn't worth a wait.
    bool IsOvertaken() const { return mapLoad != MapLoad::None && !waitingChange[0].empty(); }
    void SetBar(float value);
    float Bar() const;
    bool UsesPacks() const { return static_cast<int>(EditorDataType) != 0; }

    List<std::string> assetbundle_list;
    int assetbundle_DownLoadCheck = 0, bundleIndex = 0, bundleDownloadCnt = 0;
    float fBundleDownLoadSize = 0, fDownloadedSize = 0, prevTotalDownloadSize = 0;
    std::string _strLoadingPrefabName;
    RunningRoutine progress, videoCoroutine, change, uncovering;
    std::array<std::string, 3> waitingChange; // asked for while another change runs
    // Ready: the server has been told and shall let the character in.
    enum class MapLoad : uint8_t { None, UnderWay, Ready } mapLoad = MapLoad::None;
    bool _bVideoSkip = false, _bVideoMute = false;
};
