#include "ui/older/castles/CastleTopUICon.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/texts/Words.h"

COMPONENT(CastleTopUICon, Component, FIELDS(Text_Multi_HpPer, Text_Multi_Explain, Hp_Multi_Fill, TeamColor), ACTIONS())

CastleTopUICon::CastleTopUICon() : Component(Steps::None) {
    for (const char* color : {"#9C9484", "#D9534F", "#4F8FD9", "#5DB075", "#E0B84C", "#9B6BD0", "#E08A4C", "#4CC3C9",
                              "#D96BA8", "#A9C95A", "#F1C77E"}) {
        TeamColor.Add({});
        Color::TryParse(color, TeamColor.Last());
    }
}

void CastleTopUICon::SetTopMultiBar(std::span<const uint32_t> arry) {
    constexpr uint32_t Defenders = 10;
    constexpr float Full = 10000;
    static constexpr std::pair<const char*, const char*> towers[]{
        {"86.58", "서쪽탑"}, {"87.58", "중앙탑"}, {"88.58", "동쪽탑"}};
    if (arry.size() < 3) return Log::Error("Invalid SetTopMultiBar argument");
    for (int i = 0; i < 3; ++i) {
        const uint32_t word = arry[static_cast<size_t>(i)], team = word & 15;
        const float part = static_cast<float>(word >> 4) / Full;
        const std::string key = "CastleTopUICon.SetTopMultiBar.";
        Text_Multi_Explain[i]->SetText(team == Defenders ? Words(key + "81.46", "방어팀")
                                       : team != 0       ? std::to_string(team) + Words(key + "94.110", "팀")
                                                         : Words(key + towers[i].first, towers[i].second));
        Text_Multi_HpPer[i]->SetText(FormatNumber(part * 100, "F1") + "%");
        Hp_Multi_Fill[i]->SetFillAmount(part);
        Hp_Multi_Fill[i]->SetColor(TeamColor[std::min(static_cast<int>(team), TeamColor.Count() - 1)]);
    }
}
