// The list of content packs, what of it must be fetched, and the run through it.
#include "boot/SceneProcess.h"

#include "engine/Assets.h"
#include "engine/ContentService.h"
#include "engine/Device.h"
#include "engine/PackCache.h"
#include "engine/Preferences.h"
#include "engine/TextTools.h"
#include "game/ClientInfo.h"
#include "game/Localization.h"
#include "game/StartMusic.h"
#include "tables/DataHolder.h"
#include "ui/framework/widgets/Image_FadeInOut.h"
#include "ui/hud/dialogs/StartDialogs.h"
#include "ui/login/LoadingUIManager.h"

namespace {
// Fetches the list of content packs, works out how much must be downloaded, and goes through the
// list before the sign-in. DownLoad_Assetbundle_list fills assetbundle_list and adds up
// fBundleDownLoadSize; a large download is first put to the player as a question, a small one
// starts BundleDownLoad at once. That runs AssetBundleLoad_New, which takes the packs in the order
// of the list and then the content service's download, and afterwards goes to the sign-in. The
// versions stored in Preferences under the packs' names tell what is already held, so they must
// agree with the cache.
constexpr float Megabyte = 1048576;

// Size is in megabytes: it is added to fBundleDownLoadSize, whose other part is a number of bytes
// divided by Megabyte.
struct PackLine {
    std::string Name, Downloading, Applying;
    int Version = 0;
    float Size = 0;
};
// One line of the list; none when it can't be read, which is logged.
std::optional<PackLine> ReadLine(const std::string& line) {
    // A line needs at least five cells divided by tabs: name, version, size and the keys of the
    // two texts. Further cells are ignored. With fewer, no cell is read and the line counts as
    // unreadable. For example, cells[1] "7" and cells[2] "1.5" give version 7 and 1.5 megabytes.
    List<std::string> cells = Split(line, "\t");
    std::optional<int> version = cells.Count() >= 5 ? ParseNumber<int>(cells[1]) : std::nullopt;
    std::optional<float> size = cells.Count() >= 5 ? ParseNumber<float>(cells[2]) : std::nullopt;
    if (!version || !size) {
        Log::Error("A line of the pack list can't be read: {}", line);
        return std::nullopt;
    }
    return PackLine{cells[0], Localization::Say(cells[3]), Localization::Say(cells[4]), *version, *size};
}
// The lighter content has no scenery behind the characters.
bool IsSwitchedOff(const std::string& name) {
    // A semicolon anywhere in the name switches the line off, whatever the client's settings are.
    return name.find(';') != name.npos || (Client().bLowBundle && name == "charbgeffects");
}
// The descriptions of monsters' skills are never fetched.
bool IsFetched(const std::string& name) {
    // Packs with a place in PackPlaces pass, and so do the two fixed names and whatever contains
    // "map_prefab_", which need no place there. A name that fails is passed over without an error.
    return name == "sprite_atlas" || name == "en_textdata" || name.find("map_prefab_") != name.npos ||
           (name != "npc_skill_info" && DataHolder::PackPlaces().Contains(name));
}
// It lies on the disk, and in the version that is wanted.
bool IsThere(const std::string& name, int version) {
    // With a local address the version doesn't matter. Otherwise the stored version and the cache
    // must both agree, as one can be emptied without the other. A stored version above the wanted
    // one passes the first test, but the cache is still asked for the wanted one.
    return PackCache::IsLocal(Client().GetBundleURL()) ||
           (Preferences().GetInt(name) >= version && PackCache::Holds(name, version));
}
std::string Inline(const char* key) {
    return GameMain::GetAutoTranslate(key);
}
} // namespace

Routine SceneProcess::DownLoad_Assetbundle_list() {
    assetbundle_DownLoadCheck = 0;
    // The total is built with += below, so a further run has to begin at 0 or it would count the
    // same packs twice.
    fBundleDownLoadSize = fDownloadedSize = 0;
    if (!loadingUI) GetLoadingUI();
    if (_LoadingUIManager->Image_Loading_Tutorial) _LoadingUIManager->Image_Loading_Tutorial->Stop();
    loadingUI->SetActive(true);
    if (_LoadingUIManager->ProgressBg) _LoadingUIManager->ProgressBg->SetActive(true);
    SetLoadingUI(Inline("SceneProcess.DownLoad_Assetbundle_list.1091.22"), -1);
    std::shared_ptr<PackRequest> request =
        PackCache::Fetch(Client().GetBundleURL(), "assetbundle_list", Client().iVersion_Bundle);
    co_await Done(request);
    if (request->HasFailed()) {
        Log::Error("The list of content packs: {}", request->Error());
        CheckInternet();
        co_return;
    }
    std::vector<std::shared_ptr<TextAsset>> texts = request->Pack()->LoadAll<TextAsset>();
    assetbundle_list = {};
    if (!texts.empty())
        for (const std::string& line : SplitLines(texts[0]->Text()))
            if (!Trim(line).empty()) assetbundle_list.Add(line); // its last texts may be empty
    if (assetbundle_list.Empty()) {
        Log::Error("The list of content packs is empty");
        CheckInternet();
        co_return;
    }
    co_await Finished(Start(InitAddressable()));
    // The division is one of whole numbers and drops what is left below a megabyte: 2621440 bytes,
    // which are 2.5 megabytes, count as 2.
    fBundleDownLoadSize += static_cast<float>(ContentService::DownloadSize("All") / static_cast<int64_t>(Megabyte));
    // Once the list of this version was taken over completely, its packs aren't counted again, and
    // assetbundle_DownLoadCheck stays 0 here.
    if (Preferences().GetInt("assetbundle_list") < Client().iVersion_Bundle) {
        for (const std::string& text : assetbundle_list) {
            std::optional<PackLine> line = ReadLine(text);
            if (!line || IsSwitchedOff(line->Name)) continue;
            // Counts a line even if its pack is already held; the version matters for the size
            // alone.
            ++assetbundle_DownLoadCheck;
            if (Preferences().GetInt(line->Name) < line->Version && line->Name != "npc_skill_info" &&
                line->Name != "map_scene")
                fBundleDownLoadSize += line->Size;
        }
    }
    // Cuts the total to one decimal without rounding up: 12.37 becomes 123 and then 12.3.
    fBundleDownLoadSize = static_cast<float>(TruncateToInt<int>(fBundleDownLoadSize * 10)) / 10;
    SetPrevDownSize();
    // After the question this routine ends without starting the download; what follows is up to
    // the two callbacks.
    if (IsLargeDownload()) {
        Device().HurriesFrames = false;
        float rate, left, current;
        GetFakeInfo(0, rate, left, current);
        ConfirmManager_Update& question = *_LoadingUIManager->ConfirmManager_Update_;
        question.SetConfirm(left, {this, &SceneProcess::Connect_ConfirmRecive}, Client().bLowBundle,
                            {this, &SceneProcess::Connect_ConfirmRecive2});
    } else {
        SetLoadingUI(Inline("SceneProcess.DownLoad_Assetbundle_list.1192.38"), -1);
        Start(BundleDownLoad());
    }
}

Routine SceneProcess::InitAddressable() {
    if (Client().EditorDataType == enum_EditorDataType::웹다운로드_번들)
        co_await Done(ContentService::Start(webBundleURL + "/add"));
}

// Remembers the total of a download over several starts as "version/megabytes". If "7/300" is
// stored, the list has version 7 and 120 megabytes are left, prevTotalDownloadSize becomes 300 and
// the entry stays. With 300 or more left, an older version or an unreadable entry, the present
// total is stored instead and prevTotalDownloadSize stays 0.
void SceneProcess::SetPrevDownSize() {
    prevTotalDownloadSize = 0;
    List<std::string> parts;
    for (const std::string& part : Split(Preferences().GetText("PrevDownSize"), "/"))
        if (!part.empty()) parts.Add(part);
    if (parts.Count() == 2) {
        std::optional<int> version = ParseNumber<int>(parts[0]), total = ParseNumber<int>(parts[1]);
        if (version && total && *version >= Client().iVersion_Bundle &&
            fBundleDownLoadSize < static_cast<float>(*total)) {
            prevTotalDownloadSize = static_cast<float>(*total);
            return;
        }
    }
    Preferences().SetText("PrevDownSize",
                          fmt::format("{}/{}", Client().iVersion_Bundle, RoundToInt(fBundleDownLoadSize)));
}

Routine SceneProcess::BundleDownLoad() {
    // Asked once, so that the music and the film are put back at the end by the same answer that
    // changed them, even if the sizes change during the run.
    const bool isLarge = IsLargeDownload();
    if (isLarge) {
        StartMusic::UpdateAndLogin_AudioPlay(false);
        _LoadingUIManager->PlayBundleVideo();
    }
    co_await Finished(Start(AssetBundleLoad_New()));
    // The version of the list is stored only when the counter stands at 0. Otherwise the next
    // start compares the packs again.
    if (assetbundle_DownLoadCheck == 0) Preferences().SetInt("assetbundle_list", Client().iVersion_Bundle);
    if (_LoadingUIManager->ProgressBg) _LoadingUIManager->ProgressBg->SetActive(false);
    if (isLarge) {
        _LoadingUIManager->StopBundleVideo();
        StartMusic::UpdateAndLogin_AudioPlay(true);
    }
    if (_LoadingUIManager->Image_Loading_Tutorial) _LoadingUIManager->Image_Loading_Tutorial->Stop();
    GoScene_Tavrin_Login();
}

Routine SceneProcess::AssetBundleLoad_New() {
    bundleIndex = 0;
    bundleDownloadCnt = assetbundle_list.Count() + 2;
    // All that is there is opened while it is taken over one by one.
    opening.Clear();
    for (const std::string& text : assetbundle_list)
        if (const std::optional<PackLine> line = ReadLine(text);
            line && !IsSwitchedOff(line->Name) && IsFetched(line->Name) && IsThere(line->Name, line->Version))
            opening.Set(line->Name, PackCache::Fetch(Client().GetBundleURL(), line->Name, line->Version));
    for (int i = 0; i < assetbundle_list.Count(); ++i) {
        std::optional<PackLine> line = ReadLine(assetbundle_list[i]);
        if (!line || IsSwitchedOff(line->Name)) {
            // A line that is passed over still counts as a step, because bundleDownloadCnt
            // includes it.
            ++bundleIndex;
            continue;
        }
        const std::string name = line->Name;
        // For these two the list gives just a version to remember; no pack is fetched under their
        // names here.
        if (name == "bgm_version" || name == "audio_version")
            Preferences().SetInt(name, line->Version);
        else if (IsFetched(name)) {
            // Older versions leave the cache before the new one is fetched. With an equal stored
            // version the cache is left alone, so the pack can be opened from there.
            if (Preferences().GetInt(name) < line->Version) PackCache::DeleteVersions(name);
            if (name == "sprite_atlas")
                co_await LoadSpriteAtlasDataFromBundle(line->Version, line->Size, line->Downloading, line->Applying);
            else if (name == "en_textdata")
                co_await LoadTextDataFromBundle(line->Version, line->Size, line->Downloading, line->Applying);
            else
                co_await LoadDataInfoFromBundle(name, line->Version, line->Size, line->Downloading, line->Applying);
        }
        ++bundleIndex;
    }
    std::shared_ptr<ContentOperation> maps = ContentService::Download("All");
    ++bundleIndex;
    // LargeDownload is in megabytes and TotalBytes in bytes, hence the factor. The answer also
    // decides what is shown: a large download reports its megabytes in every frame, a small one
    // keeps a fixed text.
    bool isLarge = static_cast<float>(maps->TotalBytes()) >= LargeDownload * Megabyte;
    if (!isLarge) SetLoadingUI(Inline("SceneProcess.AssetBundleLoad_New.3094.34"), -1);
    while (!maps->IsDone()) {
        if (isLarge)
            SetFakeLoading(Inline("SceneProcess.AssetBundleLoad_New.3104.38"),
                           static_cast<float>(maps->Bytes()) / Megabyte);
        co_await NextFrame();
    }
    // A failure matters only if there was something to fetch; with a total of 0 bytes the run
    // simply goes on.
    if (!maps->HasSucceeded() && maps->TotalBytes() > 0) CheckInternet();
}

// Emptying the cache isn't enough, since the stored versions would still claim that the packs are
// held. They are reset from three sources, because assetbundle_list is empty until it has been
// fetched and doesn't have to name the fixed entries.
void SceneProcess::ClearCache() {
    PackCache::Clear();
    for (const auto& [name, place] : DataHolder::PackPlaces()) Preferences().SetInt(name, 0);
    for (const std::string& text : assetbundle_list) // those of the maps too
        if (std::optional<PackLine> line = ReadLine(text)) Preferences().SetInt(line->Name, 0);
    for (const char* name : {"OpeningVideoViewingCount", "assetbundle_list", "en_textdata", "sprite_atlas",
                             "bgm_version", "audio_version"})
        Preferences().SetInt(name, 0);
}
void SceneProcess::ClearCache_ConfirmRecive(bool bConfirm) {
    // A yes also forgets the stored sign-in before the packs are cleared. Either answer leads back
    // to GameStart.
    if (bConfirm) {
        SecureStore().SetText("Token_JWT", "");
        Preferences().SetText("DeviceUID", " ");
        Preferences().Delete("SocialLoginType");
        ClearCache();
    }
    After("GameStart", 1);
}
