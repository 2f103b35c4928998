/*
 * Works out texts, icons and rights for a member's row from his id and his record. It keeps no
 * state: each call compares the id with the player's own character and asks PartyTabUIContainer
 * for the rights.
 */
#include "ui/hud/PartyRows.h"

#include "engine/ui/Image.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/records/SocialRecords.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/PartyActions.h"
#include "requests/NetworkMain.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/PartyTabUIContainer.h"

bool PartyRows::IsOwn(uint32_t character) {
    return character == Game()._PlayData->CharUnique;
}
std::string PartyRows::NameOf(uint32_t character, const PartyMember& member) {
    std::string text = MemberText(character, member.name, MembersOn::Lists);
    // The place is left out for the player himself, for a map number of 0, and for a map or part
    // of it that isn't known. The name then stands alone.
    const std::shared_ptr<MapInfo> map =
        member.MapID != 0 && !IsOwn(character) ? Game().mapManage->GetMapInfo(member.MapID) : nullptr;
    if (map && map->InnerMapInfo_.Has(member.MapNum))
        text += fmt::format("<size=20> ({})</size>",
                            map->InnerMapInfo_[member.MapNum].GetMapName(member.MapID, member.MapNum));
    return text;
}
void PartyRows::ShowIcon(const Ref<Image>& picture, const PartyMember& member) {
    const std::string icon = member.Leads() ? "Icon_PartyLeader" : Game().GetJobIcon(member.Job);
    // If there is no icon for the class, the picture keeps what it showed before.
    if (picture && !icon.empty()) picture->SetSprite(UIManager::instance->GetSprite(icon, AtlasType::BundleUIAtlas));
}

bool PartyRows::CanLeave(uint32_t character) {
    return IsOwn(character) || PartyTabUIContainer::May(PartyAction::Expel);
}
std::string PartyRows::LeaveText(uint32_t character) {
    // Somebody who can't expel reads the same text on the rows of others as on his own.
    const bool canExpel = !IsOwn(character) && CanLeave(character);
    return Words(canExpel ? "SYSTEM.BASIC.COMMUNICATION.TYPE.11" : "SYSTEM.BASIC.COMMUNICATION.TYPE.12");
}
void PartyRows::Leave(uint32_t character) {
    // Checks the right itself, so callers needn't. The same press means leaving on the own row and
    // expelling on another.
    if (CanLeave(character))
        Game().networkMain->Party(character, IsOwn(character) ? PartyAction::Leave : PartyAction::Expel);
}
