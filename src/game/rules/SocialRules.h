// Whether a player belongs to the party, to the friends or to the clan, and the marks of clans.
#pragma once

#include "engine/Ref.h"
#include "engine/Routine.h"

class Image;
struct stMunpaSymbolInfo;

class SocialRules {
public:
    // --- Party, friends and clan
    bool CheckPartyFieldUnique(uint32_t fieldUnique);
    uint32_t GetPartyCharUnique(uint32_t fieldUnique); // 0 if he isn't in the party
    bool IsInParty(const std::string& name);
    bool CheckFriendName(const std::string& name);
    bool CheckMunpaName(const std::string& name);
    bool IsBlockedPlayer(const std::string& name); // the player wants to hear nothing from him
    bool IsWatchedPlayer(const std::string& name); // the player wants to hear when he comes into the game
    std::string GetUserInfo();                     // the player's own id and name, for the server's log

    // --- Clan marks (game/ClanMark.cpp). A clan's own picture is downloaded; until it's there, the preset mark is
    // shown. pictureCame: told when the picture has taken that one's place, for who has copied the mark.
    void SetMunpaIcon(const stMunpaSymbolInfo& symbolInfo, const Ref<Image>& symbol, const Ref<Image>& background,
                      std::function<void()> pictureCame = {});
    Routine DownloadImage(stMunpaSymbolInfo symbolInfo, Ref<Image> symbol, Ref<Image> background,
                          std::function<void()> pictureCame);
};
