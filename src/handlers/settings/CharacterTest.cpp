// For developers: changes the class, grade or sex of a character. The server decides, and sends the change to all
// players nearby.
#include "handlers/settings/SettingPackets.h"

#include "game/GameMain.h"
#include "handlers/Receives.h"
#include "net/Requests.h"
#include "protocol/Login.h"
#include "ui/framework/UIManager.h"
#include "world/field/FieldObjectManage.h"

void SettingPackets::ReceiveTest(const SP_TEST& packet) {
    Game()._FieldObjectManage->Test_ChgCharactor(packet.dwFieldunique, packet.iGroupJob, packet.iJob, packet.iGrade,
                                                 packet.iGender, packet.iPCIndex);
}

static const Receives<&SettingPackets::ReceiveTest> characterTestMessages;
