// Developers try another class, grade or sex on a character; the server decides and tells everybody around.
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
