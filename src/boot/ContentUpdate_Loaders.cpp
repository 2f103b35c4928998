// Opening the content packs.
#include "boot/ContentUpdate.h"

#include "boot/PackList.h"
#include "boot/SceneProcess.h"
#include "boot/StartOptions.h"
#include "engine/Assets.h"
#include "engine/Ciphers.h"
#include "engine/Files.h"
#include "engine/FrameTimes.h"
#include "engine/PackCache.h"
#include "engine/Preferences.h"
#include "engine/TextTools.h"
#include "game/ClientInfo.h"
#include "game/Localization.h"
#include "game/texts/Words.h"
#include "tables/DataHolder.h"
#include "tables/TableReader.h"
#include "tables/TextData_Define.h"
#include "tables/growth/TextData_EngraveTransform.h"
#include "ui/login/LoadingUIManager.h"

#include <filesystem>

// A request that OpenWhatIsThere began is taken out of `opening` here, so it is handed on just
// once. When there is none for this name, PackCache begins one for the version of the list.
std::shared_ptr<PackRequest> ContentUpdate::Fetch(const PackLine& line) {
    const std::shared_ptr<PackRequest> begun = opening.Get(line.Name);
    opening.Remove(line.Name);
    return begun ? begun : PackCache::Fetch(Client().GetBundleURL(), line.Name, line.Version);
}
// GoOn is asked once per frame, and its false ends the loop both for a pack that has come and for
// one that has failed, so callers must ask HasFailed before they touch Pack(). Both parameters are
// taken by value because the routine lives across frames, when a reference to the caller's
// variable might no longer hold.
Routine ContentUpdate::ShowProgress(std::shared_ptr<PackRequest> request, PackLine line) {
    while (!request->GoOn()) {
        // The share that has arrived becomes megabytes: at a Progress of 0.5, a pack of 30
        // megabytes passes on 15.
        if (IsLargeDownload()) SetFakeLoading(line.Downloading, request->Progress() * line.Size);
        co_await NextFrame();
    }
}
// Returns normally after a failure too: HasCome has then told it, and the caller still has to
// leave by itself.
Routine ContentUpdate::AwaitPack(std::shared_ptr<PackRequest> request, PackLine line) {
    const bool isLarge = IsLargeDownload();
    co_await ShowProgress(request, line);
    if (!HasCome(*request, line.Name)) co_return;
    // Only a pack that is newer than the device's version counts as downloaded. With 3 noted and 5
    // in the list, its size is added. This must come before PackLoaded, which notes the 5 and
    // would make the comparison false.
    if (!isLarge)
        LoadingScreen().SetLoadingUI(line.Applying, LoadingUIManager::NoBar);
    else if (Preferences().GetInt(line.Name) < line.Version)
        fDownloadedSize += line.Size;
}

// The loaders call this last, after the content is in its place. A pack that failed keeps its old
// version on the device and stays in assetbundle_DownLoadCheck.
void ContentUpdate::PackLoaded(const PackLine& line) {
    Preferences().SetInt(line.Name, line.Version);
    assetbundle_DownLoadCheck.erase(line.Name);
}

Routine ContentUpdate::LoadDataInfoFromBundle(PackLine line) {
    const std::shared_ptr<PackRequest> request = Fetch(line);
    co_await AwaitPack(request, line);
    if (request->HasFailed()) co_return;
    // PackPlaces gives a pointer to a member of DataHolder, through which the pack is stored. A
    // name without a place is no error: the pack is still noted as loaded.
    if (const auto* place = DataHolder::PackPlaces().Find(line.Name))
        DataHolder::Instance().*(*place) = request->Pack();
    PackLoaded(line);
}

Routine ContentUpdate::LoadSpriteAtlasDataFromBundle(PackLine line) {
    const std::shared_ptr<PackRequest> request = Fetch(line);
    co_await AwaitPack(request, line);
    if (request->HasFailed()) co_return;
    Log::Info("SpriteAtlas Set");
    // One pack brings many atlases, so the place is looked up by the name of each atlas, not by
    // that of the pack. Those without a place are passed over.
    for (const std::shared_ptr<SpriteAtlas>& atlas : request->Pack()->LoadAll<SpriteAtlas>())
        if (const auto* place = DataHolder::AtlasPlaces().Find(atlas->Name)) DataHolder::Instance().*(*place) = atlas;
    PackLoaded(line);
}

// --- Sounds

static void HoldSound(const std::string& name, const std::shared_ptr<AudioClip>& clip) {
    auto& held = DataHolder::Instance().m_dicHold_AudioClip;
    // The first clip under a name stays, and later ones with the same name are dropped.
    if (!held.Contains(name)) held.Add(name, clip);
}
Routine ContentUpdate::LoadAudioDataFromBundle(PackLine line) {
    // Whatever name the line has, the request goes to the music pack; version and size still come
    // from the line.
    line.Name = PackName::Music;
    const std::shared_ptr<PackRequest> request = Fetch(line);
    // ShowProgress is used instead of AwaitPack, so that a missing pack goes to the log and
    // doesn't bring the message about a lost connection.
    co_await ShowProgress(request, line);
    if (request->HasFailed()) {
        Log::Info("There is no pack with all music: {}", request->Error());
        co_return;
    }
    fDownloadedSize += line.Size;
    // Music is looked for in small letters, see GameSounds.
    for (const std::shared_ptr<AudioClip>& clip : request->Pack()->LoadAll<AudioClip>())
        HoldSound(ToLower(clip->Name), clip);
}
Routine ContentUpdate::LoadDataFromResources() {
    LoadingScreen().Object().SetActive(true);
    LoadingScreen().SetLoadingUI(Words("SceneProcess.LoadAudioDataFromResources.928.22"), LoadingUIManager::NoBar);
    std::error_code error; // without the folder there are no sounds
    const std::string folder = StartOptions::Current().Content + "/resources/AudioClip/2914kM_Effect";
    // With `error` given, a folder that can't be opened yields an iterator that is at its end
    // already, so the loop has no turns and the sign-in still follows.
    for (const auto& file : std::filesystem::directory_iterator(folder, error)) {
        // The stem is the name without its ending: "click.wav" is held as "click". Its case is
        // kept, unlike that of music from the pack.
        const std::string name = file.path().stem().string(), bytes = Files::Read(file.path().string()).value_or("");
        HoldSound(name, AudioClip::FromPack({name, std::string(AudioClip::PackType), bytes, false}));
    }
    co_await NextFrame();
    SceneProcess::instance->GoScene_Tavrin_Login();
}

// --- Tables

// Opens the tables, which are a pack within a pack, encrypted and written as text. Null when that fails.
static std::shared_ptr<ContentPack> OpenTables(const std::shared_ptr<TextAsset>& text,
                                               const std::optional<std::string>& key,
                                               const std::optional<std::string>& vector) {
    // The steps are Base64, then RC2, then opening the bytes as a pack. Each may give nothing, and
    // so may the caller's reading of key and vector from hex, which is why they arrive as
    // optionals and are checked together here.
    const std::optional<std::string> secret = text ? Ciphers::FromBase64(text->Bytes) : std::nullopt;
    if (!secret || !key || !vector) return nullptr;
    std::optional<std::string> plain = Ciphers::DecryptRc2(*secret, *key, *vector);
    return plain ? ContentPack::OpenBytes(*std::move(plain)) : nullptr;
}

// Tells the player that the tables can't be opened. If they were downloaded, he can fetch them again.
void ContentUpdate::TellBrokenTables() {
    Log::Error("The data tables can't be opened");
    SceneProcess& start = *SceneProcess::instance;
    // Fetching again helps only where packs are downloaded. Otherwise there is one button, and
    // whatever the answer, it leads to DisConnect_ConfirmRecive.
    if (Client().EditorDataType != enum_EditorDataType::웹다운로드_번들)
        return start.Notice(enum_BtnType::OneBtn, Words("SceneProcess.GetVersion.4904.80"),
                            WhateverAnswered(ClientInfo::DisConnect_ConfirmRecive));
    start.Notice(enum_BtnType::TwoBtn, Words("SceneProcess.LoadTextDataFromBundle.143.20"),
                 {this, &ContentUpdate::ClearCache_ConfirmRecive});
}

Routine ContentUpdate::LoadTextDataFromBundle(PackLine line) {
    const std::shared_ptr<PackRequest> request = Fetch(line);
    co_await AwaitPack(request, line);
    if (request->HasFailed()) co_return;
    Log::Info("EnTextData Set");
    const std::shared_ptr<ContentPack> tables = OpenTables(request->Pack()->Load<TextAsset>(PackName::Tables),
                                                           Ciphers::FromHex(gainedKey), Ciphers::FromHex(gainedIv));
    // Without tables nothing below may run: `tables` is null, and PackLoaded would note a pack
    // that was never read.
    if (!tables) {
        TellBrokenTables();
        StopAllRoutines();
        co_return;
    }
    constexpr double Long = 0.01; // seconds; opening the tables takes as long as reading some of them
    // If this frame has already taken 0.013 seconds, reading starts in the next one; after 0.004
    // it goes on at once.
    if (FrameTimes::SinceBegan() > Long) co_await NextFrame();
    List<std::shared_ptr<TextAsset>> texts;
    for (std::shared_ptr<TextAsset>& asset : tables->LoadAll<TextAsset>()) texts.Add(std::move(asset));
    // Kept before `texts` is moved from, so that TablesInLanguage can read them again without
    // fetching or decrypting.
    tableTexts = texts;
    co_await IE_LoadTextData(std::move(texts));
    PackLoaded(line);
}

Routine ContentUpdate::TablesInLanguage() {
    // Before the tables have been loaded the list is empty, and nothing happens.
    if (tableTexts.Count() > 0 && tableLanguage != Localization::Language()) co_await IE_LoadTextData(tableTexts);
}

// This table is read first, because its values decide how the others are read.
static const char* const Tunables = "Harvolen_Define";

Routine ContentUpdate::IE_LoadTextData(List<std::shared_ptr<TextAsset>> textData) {
    // Noted at the start, because reading spans several frames: if the language changes meanwhile,
    // TablesInLanguage sees the difference and reads again.
    tableLanguage = Localization::Language();
    for (const std::shared_ptr<TextAsset>& text : textData)
        if (text->Name == Tunables) TableResource::Read(text->Name, text->Text());
    // This value can be asked only after the loop above. The sheets of texts go into their sources
    // before the other tables are read.
    if (TextDataHolder::GetTextData_Define().Value("Use_UpdateLocalizeSource") == "1")
        for (const std::shared_ptr<TextAsset>& text : textData)
            if (StartsWithIgnoreCase(text->Name, "Localization")) UpdateLangouageSouce_New(*text);
    // In seconds: several tables are read in one frame, but the picture keeps moving.
    constexpr double PartOfFrame = 0.01;
    double since = Clock::ExactRealTime();
    for (int i = 0; i < textData.Count(); ++i) {
        SaveTextDataHash(*textData[i]);
        if (textData[i]->Name != Tunables) TableResource::Read(textData[i]->Name, textData[i]->Text());
        // The time is checked after each table, so at least one is read per frame and a long one
        // isn't split. With tables of 4 milliseconds, the third reaches 12 and ends the turn.
        // `since` is set anew after the wait, which therefore doesn't count.
        if (Clock::ExactRealTime() - since < PartOfFrame) continue;
        co_await NextFrame();
        since = Clock::ExactRealTime();
    }
    // This needs the table of items, so it comes last.
    TextDataHolder::GetTextData_EngraveTransform().AfterReadTextdata();
}

static void ImportSheet(const TextAsset& sheet, LanguageSource& source) {
    // Only the first character of Separator is used, and a comma when it is empty.
    const char separator = source.Separator.empty() ? ',' : source.Separator[0];
    Log::Info("{} for {}: {}", sheet.Name, source.Name, source.Import(sheet.Text(), separator));
}
void ContentUpdate::UpdateLangouageSouce(const TextAsset& BasetextAsset) {
    for (LanguageSource& source : Localization::Sources()) ImportSheet(BasetextAsset, source);
    AfterUpdate_Set();
}
void ContentUpdate::UpdateLangouageSouce_New(const TextAsset& BasetextAsset) {
    constexpr size_t Base = std::string_view("Localization").size();
    const std::string& sheet = BasetextAsset.Name;
    List<LanguageSource>& sources = Localization::Sources();
    std::string name = sources[0].Name;
    // "Localization_JP" has 15 characters and Base is 12, so "_JP" is added to the name of the
    // first source. "Localization" alone, or with a bare "_" behind it, stays with the first
    // source. There must be at least one source.
    if (sheet.size() > Base + 1 && sheet[Base] == '_') name += sheet.substr(Base);
    LanguageSource* source =
        sources.Find([&](const LanguageSource& each) { return EqualsIgnoreCase(each.Name, name); });
    if (source)
        ImportSheet(BasetextAsset, *source);
    else
        Log::Warning("The texts of {} have no source {} to go to: register it first", sheet, name);
    AfterUpdate_Set();
}
void ContentUpdate::AfterUpdate_Set() {
    Localization::Changed.Fire();
}

void ContentUpdate::SaveTextDataHash(const TextAsset& textAsset) {
    // A name's place here is also its place among what the sign-in sends, so new ones go to the end.
    static const List<std::string> names{
        "Harvolen_DoonGapJadeInfo", "Harvolen_ExpInfo",      "Harvolen_GachaRateInfo", "Harvolen_ItemCreationInfo",
        "Harvolen_ItemEnchantInfo", "Harvolen_ItemInfo",     "Harvolen_ItemRedraw",    "Harvolen_NPCInfo",
        "Harvolen_Relics",          "Harvolen_SinSeongInfo", "Harvolen_SoulFireInfo"};
    int slot = names.IndexOf(textAsset.Name);
    if (slot < 0) return;
    const std::string digest = Ciphers::Sha256(textAsset.Bytes);
    // Each table has a fixed stretch, as long as one digest. With 32 bytes, "Harvolen_ItemInfo" at
    // place 5 fills 160 to 191. textHashs must have room for all names.
    int at = slot * static_cast<int>(digest.size());
    for (const char byte : digest) Client().textHashs[at++] = static_cast<uint8_t>(byte);
}
