// Who somebody is to the player, and the marks of clans.
#pragma once

#include "engine/Ref.h"
#include "engine/Routine.h"

class Image;
struct SP_STIFFNESS;
struct stMunpaSymbolInfo;

class SocialRules {
public:
    // --- Whether he is in the party, a friend or of the same clan
    bool CheckPartyFieldUnique(uint32_t fieldUnique);
    uint32_t GetPartyCharUnique(uint32_t fieldUnique); // 0 for others
    bool CheckFriendName(const std::string& name);
    bool CheckMunpaName(const std::string& name);
    std::string GetUserInfo(); // of the player himself, for the server's log

    // --- The mark of a clan; an own picture is fetched, and the preset stands until then
    void SetMunpaIcon(const stMunpaSymbolInfo& symbolInfo, const Ref<Image>& symbol, const Ref<Image>& background);
    Routine DownloadImage(stMunpaSymbolInfo symbolInfo, Ref<Image> symbol, Ref<Image> background);

    void StiffnessProcess(const SP_STIFFNESS& packet); // a blow stuns somebody when it has arrived
};
