// Who is in the party, a friend or of the same clan; clan marks; what others see when the character grows.
#pragma once

#include "engine/Ref.h"
#include "engine/Routine.h"

class Image;
struct SP_STIFFNESS;
struct stMunpaSymbolInfo;

class SocialRules {
public:
    void StiffnessProcess(const SP_STIFFNESS& packet);
    bool CheckPartyFieldUnique(uint32_t fieldUnique);
    uint32_t GetPartyCharUnique(uint32_t fieldUnique);
    bool CheckFriendName(const std::string& name);
    bool CheckMunpaName(const std::string& name);
    std::string GetUserInfo();
    void SetMunpaIcon(const stMunpaSymbolInfo& symbolInfo, const Ref<Image>& symbol, const Ref<Image>& background);
    Routine DownloadImage(stMunpaSymbolInfo symbolInfo, Ref<Image> symbol, Ref<Image> background);
};
