// The two potion buttons beside the bar: what the player has chosen for them.
#include "protocol/Combat.h"
#include "protocol/Items.h"
#include "protocol/enums/Items.h"
#include "server/Feature.h"

namespace Server {

static void SetPotion(GameServer& server, Session& session, const CP_Posion_Regist& request) {
    Hero& hero = *session.Playing->Self;
    const auto kind = server.world.Items.find(request.iItemIndex);
    SP_Posion_Regist answer;
    // The index comes from the client, so it may be missing from Items. That is tested first,
    // because an iterator at the end must not be read for its level.
    if (kind == server.world.Items.end() || kind->second.MainPotionFrom > hero.Level)
        answer.iResult = ENUM_ALL_ERROR_FAILED;
    else if (kind->second.Is(ItemDetailType::HEALTHPOTION))
        hero.HpPotion = request.iItemIndex;
    else if (kind->second.Is(ItemDetailType::MANAPOTION))
        hero.MpPotion = request.iItemIndex;
    // Both choices go back even after a refusal, so the client gets the buttons as they still
    // stand.
    answer.iPosionQuick[0] = hero.HpPotion;
    answer.iPosionQuick[1] = hero.MpPotion;
    session.Send(answer);
}

static const Answers<SetPotion> choicesOfPotions(Stage::Loading);

} // namespace Server
