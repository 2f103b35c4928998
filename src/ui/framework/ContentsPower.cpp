/*
 * Ties a label to one entry of _ContentsPower, which is read anew at each update.
 */
#include "ui/framework/ContentsPower.h"

#include "game/player/PlayData.h"
#include "game/texts/CountTexts.h"
#include "ui/framework/FollowingText.h"

void ShowContentsPower(const Ref<Text>& label, int part) {
    ShowFollowing(label, Refresh::Power, [part] { return CombatPowerText(Game()._PlayData->_ContentsPower[part]); });
}
