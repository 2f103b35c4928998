#include "game/rules/SocialRules.h"

#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "game/ClanMark.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/records/AppliedStates.h"
#include "game/records/Clans.h"
#include "game/records/Social.h"
#include "game/rules/FriendLists.h"
#include "protocol/Structures.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// --- Party, friends and clan

bool SocialRules::CheckPartyFieldUnique(uint32_t fieldUnique) {
    for (const auto& [unique, member] : Game().dicPartyMember)
        if (member->uFieldUnique == fieldUnique) return true;
    return false;
}
uint32_t SocialRules::GetPartyCharUnique(uint32_t fieldUnique) {
    for (const auto& [unique, member] : Game().dicPartyMember)
        if (member->uFieldUnique == fieldUnique) return unique;
    return 0;
}
bool SocialRules::CheckFriendName(const std::string& name) {
    return FriendLists::Find(Game().dic_Friend_New, name) != 0;
}
bool SocialRules::CheckMunpaName(const std::string& name) {
    if (OwnClanUnique() == 0) return false;
    for (const auto& [unique, member] : Game().dicMunpaMemberData)
        if (EqualsIgnoreCase(member->name, name)) return true;
    return false;
}
bool SocialRules::IsBlockedPlayer(const std::string& name) {
    return Game().dic_BlockUser_New.Contains(name);
}
bool SocialRules::IsWatchedPlayer(const std::string& name) {
    return FriendLists::Find(Game().dic_Alert_New, name) != 0;
}
std::string SocialRules::GetUserInfo() {
    const Ref<PC> me = Game()._FieldObjectManage ? Game()._FieldObjectManage->GetMyPC() : nullptr;
    if (!me) return "GameMain.instance == null || GameMain.instance._FieldObjectManage.GetMyPC() == nul";
    return fmt::format("{} / {}", Game()._PlayData->CharUnique, me->userName);
}

// --- Clan marks

// Which mark each picture waits for. The row of a list may show another clan before the download ends.
static std::vector<std::pair<Ref<Image>, std::string>> awaitedMarks;

void SocialRules::SetMunpaIcon(const stMunpaSymbolInfo& symbolInfo, const Ref<Image>& symbol,
                               const Ref<Image>& background) {
    const std::string custom = symbolInfo._wMunpaCustum;
    std::erase_if(awaitedMarks, [&](const auto& each) { return !each.first || each.first == symbol; });
    if (ClanMark::DrawKnown(custom, symbol, background)) return;
    if (ClanMark::IsName(custom)) { // until the download ends, the preset mark is shown
        awaitedMarks.emplace_back(symbol, custom);
        Game().Start(DownloadImage(symbolInfo, symbol, background));
    }
    stMunpaSymbolInfo preset = symbolInfo;
    for (auto part : {&stMunpaSymbolInfo::_i32SymbolIndex, &stMunpaSymbolInfo::_i32borderIndex,
                      &stMunpaSymbolInfo::_i32Color, &stMunpaSymbolInfo::_i32borderColor})
        if (preset.*part == 0) preset.*part = 1; // never chosen; the pictures and colours begin with 1
    ClanMark::DrawPreset(preset, symbol, background);
}
Routine SocialRules::DownloadImage(stMunpaSymbolInfo symbolInfo, Ref<Image> symbol, Ref<Image> background) {
    const std::string custom = symbolInfo._wMunpaCustum;
    co_await Finished(Game().Start(ClanMark::Download(custom)));
    const bool isAwaited = std::erase(awaitedMarks, std::pair(symbol, custom)) > 0;
    if (isAwaited && symbol && background) ClanMark::DrawKnown(custom, symbol, background);
}
