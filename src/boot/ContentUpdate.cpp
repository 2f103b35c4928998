// The list of content packs: what has to be downloaded, and opening one pack after the other.
#include "boot/ContentUpdate.h"

#include "boot/PackList.h"
#include "boot/SceneProcess.h"
#include "engine/App.h"
#include "engine/Assets.h"
#include "engine/ContentService.h"
#include "engine/Device.h"
#include "engine/Numbers.h"
#include "engine/PackCache.h"
#include "engine/Preferences.h"
#include "engine/TextTools.h"
#include "game/ClientInfo.h"
#include "game/Localization.h"
#include "game/StartMusic.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "tables/DataHolder.h"
#include "ui/framework/widgets/Image_FadeInOut.h"
#include "ui/hud/dialogs/StartDialogs.h"
#include "ui/login/LoadingUIManager.h"

namespace {
// The version of the pack that this device has opened before; 0 for none.
int VersionHere(const std::string& name) {
    return Preferences().GetInt(name);
}
// Whether the wanted version of the pack is on the disk.
bool IsThere(const PackLine& line) {
    // A noted version isn't enough when the packs come from elsewhere, because the cache may have
    // lost the file since. Packs at a local address count as there without either check.
    return PackCache::IsLocal(Client().GetBundleURL()) ||
           (VersionHere(line.Name) >= line.Version && PackCache::Holds(line.Name, line.Version));
}
// Reads only the first text of the pack. A pack without texts gives an empty list, which the
// caller treats as a failure.
List<std::string> LinesOf(ContentPack& list) {
    List<std::string> lines;
    const std::vector<std::shared_ptr<TextAsset>> texts = list.LoadAll<TextAsset>();
    if (!texts.empty())
        for (const std::string& line : SplitLines(texts[0]->Text()))
            if (!Trim(line).empty()) lines.Add(line); // the list can end with empty lines
    return lines;
}
const char* const AllMaps = "All"; // the name under which the content service has all maps
} // namespace

COMPONENT(ContentUpdate, Component, FIELDS(), ACTIONS())

LoadingUIManager& ContentUpdate::LoadingScreen() {
    return *LoadingUIManager::instance;
}

// Fetches the list, measures what is missing and then either asks the player or begins at once.
// When it asks, this routine ends, and the answer goes on in one of the two Connect_ConfirmRecive
// methods.
Routine ContentUpdate::DownLoad_Assetbundle_list() {
    // Connect_ConfirmRecive2 runs this routine a second time, so sums and names from the first run
    // have to go.
    assetbundle_DownLoadCheck.clear();
    fBundleDownLoadSize = fDownloadedSize = 0;
    if (LoadingScreen().Image_Loading_Tutorial) LoadingScreen().Image_Loading_Tutorial->Stop();
    LoadingScreen().Object().SetActive(true);
    if (LoadingScreen().ProgressBg) LoadingScreen().ProgressBg->SetActive(true);
    LoadingScreen().SetLoadingUI(Words("SceneProcess.DownLoad_Assetbundle_list.1091.22"), LoadingUIManager::NoBar);
    std::shared_ptr<PackRequest> request =
        PackCache::Fetch(Client().GetBundleURL(), PackName::List, Client().iVersion_Bundle);
    co_await Done(request);
    if (!HasCome(*request, PackName::List)) co_return;
    assetbundle_list = LinesOf(*request->Pack());
    // Without this check the loop over the packs would have nothing to do, and the player would
    // reach the login with no pack opened.
    if (assetbundle_list.Empty()) {
        Log::Error("The list of content packs is empty");
        CheckInternet();
        co_return;
    }
    // The order matters: the content service has to be started before MeasureDownload asks it for
    // the size of the maps, and SetPrevDownSize compares that result with the remembered one.
    co_await Finished(Start(InitAddressable()));
    MeasureDownload();
    SetPrevDownSize();
    if (IsLargeDownload()) {
        Device().HurriesFrames = false;
        // The size in the question is what is still to come, not the whole of a download that was
        // begun earlier.
        ConfirmManager_Update& question = *LoadingScreen().ConfirmManager_Update_;
        question.SetConfirm(GetFakeInfo(0).fakeLeftSize, {this, &ContentUpdate::Connect_ConfirmRecive},
                            Client().bLowBundle, {this, &ContentUpdate::Connect_ConfirmRecive2});
    } else {
        LoadingScreen().SetLoadingUI(Words("SceneProcess.DownLoad_Assetbundle_list.1192.38"), LoadingUIManager::NoBar);
        Start(BundleDownLoad());
    }
}

void ContentUpdate::Connect_ConfirmRecive(bool bConfirm) {
    if (!bConfirm) return App::Quit();
    if (LoadingScreen().Image_Loading_Tutorial) LoadingScreen().Image_Loading_Tutorial->Play();
    Start(BundleDownLoad());
}

// Either answer starts over from the list, since the sizes measured so far belong to the content
// chosen before.
void ContentUpdate::Connect_ConfirmRecive2(bool bConfirm) {
    Client().ChooseLowBundle(bConfirm);
    Preferences().SetText(DownloadBefore, ""); // with the other content the download begins from the start
    Start(DownLoad_Assetbundle_list());
}

void ContentUpdate::MeasureDownload() {
    constexpr auto Megabyte = static_cast<int64_t>(PackLine::Megabyte); // for maps only whole megabytes are counted
    fBundleDownLoadSize += static_cast<float>(ContentService::DownloadSize(AllMaps) / Megabyte);
    // If the list was noted at this version, its packs were finished then. Only the maps count,
    // and assetbundle_DownLoadCheck stays empty.
    if (VersionHere(PackName::List) < Client().iVersion_Bundle)
        for (const std::string& text : assetbundle_list) {
            const std::optional<PackLine> line = PackLine::Read(text);
            const PackUse use = line ? UseOfPack(line->Name) : PackUse::SwitchedOff;
            if (use == PackUse::SwitchedOff) continue;
            // The name goes in even if the pack needs no download, because the set tells what is
            // still to be finished, not what is to be fetched.
            assetbundle_DownLoadCheck.insert(line->Name); // until PackLoaded
            if (use != PackUse::LeftAlone && VersionHere(line->Name) < line->Version) fBundleDownLoadSize += line->Size;
        }
    // Rounded down to one decimal, as the player sees it.
    fBundleDownLoadSize = static_cast<float>(TruncateToInt<int>(fBundleDownLoadSize * 10)) / 10;
}

Routine ContentUpdate::InitAddressable() {
    if (Client().EditorDataType == enum_EditorDataType::웹다운로드_번들)
        co_await Done(ContentService::Start(webBundleURL + "/add"));
}

// The device remembers the version of the list and the size of the download in megabytes, as "12/345".
void ContentUpdate::SetPrevDownSize() {
    // Finds out whether this download continues an earlier one. With "12/345" remembered, list
    // version 12 and 100 MB missing, the total stays 345, so the bar goes on from 245. If the
    // missing size isn't below the remembered total, a new download begins and is noted.
    prevTotalDownloadSize = 0;
    // An empty or damaged note doesn't give two numbers and counts as no earlier download.
    const List<std::string> parts = Split(Preferences().GetText(DownloadBefore), "/", EmptyParts::Drop);
    if (parts.Count() == 2) {
        std::optional<int> version = ParseNumber<int>(parts[0]), total = ParseNumber<int>(parts[1]);
        if (version && total && *version >= Client().iVersion_Bundle &&
            fBundleDownLoadSize < static_cast<float>(*total)) {
            prevTotalDownloadSize = static_cast<float>(*total);
            return;
        }
    }
    Preferences().SetText(DownloadBefore,
                          fmt::format("{}/{}", Client().iVersion_Bundle, RoundToInt(fBundleDownLoadSize)));
}

// Opens the packs, fetches the maps and goes to the login. The size is judged once, before
// anything is loaded, so that the video and the music are switched back exactly if they were
// switched before.
Routine ContentUpdate::BundleDownLoad() {
    const bool isLarge = IsLargeDownload();
    if (isLarge) {
        StartMusic::End();
        LoadingScreen().PlayBundleVideo();
    }
    // If a pack fails, CheckInternet stops this routine too, so the version of the list isn't
    // noted and the login isn't reached.
    co_await Finished(Start(AssetBundleLoad_New()));
    // Noting the list while a name is left would make MeasureDownload pass over that pack at the
    // next start.
    if (assetbundle_DownLoadCheck.empty()) Preferences().SetInt(PackName::List, Client().iVersion_Bundle);
    if (LoadingScreen().ProgressBg) LoadingScreen().ProgressBg->SetActive(false);
    if (isLarge) {
        LoadingScreen().StopBundleVideo();
        StartMusic::Begin();
    }
    if (LoadingScreen().Image_Loading_Tutorial) LoadingScreen().Image_Loading_Tutorial->Stop();
    SceneProcess::instance->GoScene_Tavrin_Login();
}

Routine ContentUpdate::AssetBundleLoad_New() {
    constexpr int ForMaps = 2; // two steps: asking for the maps and getting them. The second one has no text
    bundleIndex = 0;
    // A list of 20 lines gives 22 steps. Lines that are skipped below count as well, which is why
    // bundleIndex goes up for each of them.
    bundleDownloadCnt = assetbundle_list.Count() + ForMaps;
    // Requests for packs on the disk are made before the loop, so they can get on with opening
    // while the packs ahead of them are taken over.
    OpenWhatIsThere();
    for (int i = 0; i < assetbundle_list.Count(); ++i) {
        const std::optional<PackLine> line = PackLine::Read(assetbundle_list[i]);
        const PackUse use = line ? UseOfPack(line->Name) : PackUse::SwitchedOff;
        // Such a pack is neither fetched nor opened here. Its version is noted so that it no
        // longer adds to the download size.
        if (use == PackUse::OnlyVersion) Preferences().SetInt(line->Name, line->Version);
        if (use == PackUse::Opened) co_await TakeOver(*line);
        ++bundleIndex;
    }
    DeleteOldPacks();
    co_await FetchMaps();
}
// Removes packs by fixed names from the cache: "model" and the maps with numbers of four digits,
// so 7 stands for "map_prefab_0007".
void ContentUpdate::DeleteOldPacks() {
    static constexpr int maps[] = {1,    6,    7,    11,   51,   101,  102,  103,  104,  105,  106,  107, 111,
                                   121,  122,  131,  132,  151,  153,  154,  157,  161,  201,  202,  211, 212,
                                   301,  302,  401,  411,  501,  502,  511,  512,  513,  514,  601,  701, 1001,
                                   1002, 1003, 1004, 1005, 1006, 1007, 1008, 1009, 1010, 1101, 9998, 9999};
    std::set<std::string> old{"model"};
    for (const int map : maps) old.insert(fmt::format("map_prefab_{:04}", map));
    // A list that still has one would fetch it again at each start.
    for (const std::string& text : assetbundle_list)
        if (const std::optional<PackLine> line = PackLine::Read(text)) old.erase(line->Name);
    for (const std::string& name : old) PackCache::DeleteVersions(name);
}
void ContentUpdate::OpenWhatIsThere() {
    opening.Clear();
    for (const std::string& text : assetbundle_list)
        if (const std::optional<PackLine> line = PackLine::Read(text);
            line && UseOfPack(line->Name) == PackUse::Opened && IsThere(*line))
            opening.Set(line->Name, PackCache::Fetch(Client().GetBundleURL(), line->Name, line->Version));
}
// The line is a copy, which lives as long as the routine does and can take the translated texts
// without changing the caller's line.
Routine ContentUpdate::TakeOver(PackLine line) {
    line.Downloading = Localization::Say(line.Downloading);
    line.Applying = Localization::Say(line.Applying);
    // The wanted version can be there already, if the client has ended before it noted that.
    if (VersionHere(line.Name) < line.Version) PackCache::DeleteOtherVersions(line.Name, line.Version);
    // The atlases and the tables have loaders of their own; the other packs share one.
    if (line.Name == PackName::Atlases)
        co_await LoadSpriteAtlasDataFromBundle(line);
    else if (line.Name == PackName::Tables)
        co_await LoadTextDataFromBundle(line);
    else
        co_await LoadDataInfoFromBundle(line);
}
// Asks the service for all maps at once and looks each frame whether they have come. Only a large
// download shows a moving bar; a small one gets its text once, without a bar.
Routine ContentUpdate::FetchMaps() {
    std::shared_ptr<ContentOperation> maps = ContentService::Download(AllMaps);
    ++bundleIndex;
    // LargeDownload is in megabytes, while the service counts bytes.
    const bool isLarge = static_cast<float>(maps->TotalBytes()) >= LargeDownload * PackLine::Megabyte;
    if (!isLarge)
        LoadingScreen().SetLoadingUI(Words("SceneProcess.AssetBundleLoad_New.3094.34"), LoadingUIManager::NoBar);
    while (!maps->GoOn()) {
        if (isLarge)
            SetFakeLoading(Words("SceneProcess.AssetBundleLoad_New.3104.38"),
                           static_cast<float>(maps->Bytes()) / PackLine::Megabyte);
        co_await NextFrame();
    }
    // A failure with nothing to load isn't reported, and the start goes on.
    if (!maps->HasSucceeded() && maps->TotalBytes() > 0) CheckInternet();
}

// --- What the player sees of the download

ContentUpdate::FakeInfo ContentUpdate::GetFakeInfo(float curSize) const {
    // Works out progress over the whole download, including what earlier starts fetched. With 345
    // remembered, 100 missing and 20 loaded now, 245 + 20 of 345 are done: the rate is about 0.77,
    // with 80 left.
    const bool goesOn = prevTotalDownloadSize > 0;
    const float total = goesOn ? prevTotalDownloadSize : fBundleDownLoadSize,
                before = goesOn ? prevTotalDownloadSize - fBundleDownLoadSize : 0;
    // The total was rounded down, so the loaded size can pass it; the clamp keeps the bar at its
    // end. A total of 0 counts as finished and avoids a division by zero.
    const float rate = total > 0 ? Clamp01((before + fDownloadedSize + curSize) / total) : 1;
    return {rate, total * (1 - rate), total * rate};
}
// Fills the marks in the text: @ is the current step, ※ the number of steps, # the size loaded and
// $ the whole size.
void ContentUpdate::SetFakeLoading(std::string strDownExplain, float curSize) {
    const FakeInfo info = GetFakeInfo(curSize);
    std::string text = ReplaceAll(strDownExplain, "@", std::to_string(bundleIndex));
    text = ReplaceAll(text, "※", std::to_string(bundleDownloadCnt));
    text = ReplaceAll(text, "#", SizeInText(info.fakeCurSize));
    const float whole = info.fakeLeftSize + info.fakeCurSize;
    LoadingScreen().SetLoadingUI(ReplaceAll(text, "$", SizeInText(whole)), info.fakeRate);
}

// --- When it fails

bool ContentUpdate::HasCome(const PackRequest& request, const std::string& pack) {
    // On failure the player has already been told when this returns false, so the caller only has
    // to end.
    if (!request.HasFailed()) return true;
    Log::Error("The content pack {}: {}", pack, request.Error());
    CheckInternet();
    return false;
}
void ContentUpdate::CheckInternet() {
    StopAllRoutines(); // also ends the calling routine, at its next wait
    // BundleDownLoad has just been stopped and no longer gets to its own call that ends the video.
    LoadingScreen().StopBundleVideo();
    SceneProcess::instance->Notice(enum_BtnType::OneBtn, Words("SceneProcess.CheckInternet.753.71"),
                                   {this, WhateverAnswered([this] { CheckInternet_ConfirmRecive(); })});
}
void ContentUpdate::CheckInternet_ConfirmRecive() {
    App::Quit();
}

// Files and noted versions have to go together. A version left behind would keep its pack out of
// the measured download although the file is gone.
void ContentUpdate::ClearCache() {
    PackCache::Clear();
    // The known packs and those in the list overlap, but neither has to contain the other. Setting
    // a version to 0 twice does no harm.
    for (const auto& [name, place] : DataHolder::PackPlaces()) Preferences().SetInt(name, 0);
    for (const std::string& text : assetbundle_list) // this includes the packs of maps
        if (std::optional<PackLine> line = PackLine::Read(text)) Preferences().SetInt(line->Name, 0);
    for (const char* name : {"OpeningVideoViewingCount", PackName::List, PackName::Tables, PackName::Atlases})
        Preferences().SetInt(name, 0);
    for (const std::string_view name : PackName::VersionsOfSounds) Preferences().SetInt(name, 0);
}
// Both answers lead back to "GameStart"; only a yes forgets the sign-in and empties the cache
// first.
void ContentUpdate::ClearCache_ConfirmRecive(bool bConfirm) {
    if (bConfirm) {
        ClientInfo::ForgetSignIn();
        ClearCache();
    }
    SceneProcess::instance->After("GameStart", 1);
}
