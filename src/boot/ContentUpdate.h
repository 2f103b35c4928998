// Brings the content packs up to date and opens them, between the version check and the sign-in.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class LoadingUIManager;
class PackRequest;
struct PackLine;
struct TextAsset;

class ContentUpdate : public Component {
public:
    // Fetches the list of packs, then begins BundleDownLoad. The player is asked before a large download.
    Routine DownLoad_Assetbundle_list();
    Routine TablesInLanguage(); // reads the tables again if the player has chosen another language
    // The start without packs: takes the sounds of the content folder, and goes on to the sign-in.
    Routine LoadDataFromResources();

    // --- For developers
    // Takes all music from the pack "bgm_version", in which it needn't be fetched piece by piece.
    Routine LoadAudioDataFromBundle(PackLine line);
    static void UpdateLangouageSouce(const TextAsset& BasetextAsset); // reads a sheet of texts into all sources

    std::string webBundleURL;        // the address of the packs, from the version check
    std::string gainedKey, gainedIv; // of the tables: from the version check, or else from StartOptions::SharedKeys

private:
    static LoadingUIManager& LoadingScreen();

    // --- The list, and what has to be fetched
    Routine InitAddressable(); // asks the content service which maps there are
    void MeasureDownload();    // adds up what has to be fetched
    void SetPrevDownSize();    // if an earlier download was broken off, its progress bar goes on from there
    // The player's answers before a large download.
    void Connect_ConfirmRecive(bool bConfirm);  // yes: begins it; no: ends the client
    void Connect_ConfirmRecive2(bool bConfirm); // whether he wants the smaller content packs

    // --- The download
    Routine BundleDownLoad();      // fetches and opens everything, and goes on to the sign-in
    Routine AssetBundleLoad_New(); // its work: the packs of the list one after the other, then the maps
    void OpenWhatIsThere();        // starts opening the packs that are on the disk already, before their turn comes
    Routine TakeOver(PackLine line);
    void DeleteOldPacks(); // those that lists had before the content service had the maps
    Routine FetchMaps();
    // Shows how far the download has come. curSize: how many megabytes of the present pack have arrived. In the text,
    // "@" stands for the step, "※" for the number of steps, "#" for the megabytes so far and "$" for all.
    void SetFakeLoading(std::string strDownExplain, float curSize);
    struct FakeInfo {
        float fakeRate;                  // the finished part of the whole download, from 0 to 1
        float fakeLeftSize, fakeCurSize; // left, and done so far; in megabytes
    };
    FakeInfo GetFakeInfo(float curSize) const;

    // --- Opening one pack of the list (ContentUpdate_Loaders.cpp)
    // The texts of `line` are already in the player's language.
    Routine LoadDataInfoFromBundle(PackLine line);
    Routine LoadSpriteAtlasDataFromBundle(PackLine line);
    Routine LoadTextDataFromBundle(PackLine line);            // the pack of the tables
    std::shared_ptr<PackRequest> Fetch(const PackLine& line); // goes on with the one in `opening`, if it is there
    Routine ShowProgress(std::shared_ptr<PackRequest> request, PackLine line); // until it has come, or has failed
    Routine AwaitPack(std::shared_ptr<PackRequest> request, PackLine line);    // the same, and tells a failure
    void PackLoaded(const PackLine& line);                                     // notes its version on this device
    Routine IE_LoadTextData(List<std::shared_ptr<TextAsset>> textData);        // reads the tables from their texts
    void SaveTextDataHash(const TextAsset& textAsset); // for the sign-in: the server compares some tables with its own
    // Reads a sheet of texts: "Localization" belongs to the client's own text source, "Localization_JP" to the source
    // whose name has the same ending.
    static void UpdateLangouageSouce_New(const TextAsset& BasetextAsset);
    static void AfterUpdate_Set(); // writes all labels again that show a translated text

    // --- When something fails
    // Whether the pack has come. If not, writes why to the log and calls CheckInternet.
    bool HasCome(const PackRequest& request, const std::string& pack);
    void CheckInternet(); // tells the player that the connection is lost, and ends the client once he has read that
    void CheckInternet_ConfirmRecive();
    void TellBrokenTables();
    void ClearCache();                            // deletes all packs from the disk, so that they are fetched again
    void ClearCache_ConfirmRecive(bool bConfirm); // does that if the player wants it, and starts again in any case

    List<std::string> assetbundle_list; // the lines of the list, one for each pack
    // The names in a new list whose packs aren't opened yet. When none is left, the device notes that it knows the
    // list. Some lines have no pack to open, such as those of versions: a list with them stays new, so each start
    // measures it.
    std::set<std::string> assetbundle_DownLoadCheck;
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
};
