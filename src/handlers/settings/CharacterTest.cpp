// Developers try another class, grade or sex on a character; the server decides and tells everybody around.
#include "handlers/settings/SettingPackets.h"

#include "game/GameMain.h"
#include "handlers/Receives.h"
#include "net/Requests.h"
#include "protocol/Login.h"
#include "ui/framework/UIManager.h"
#include "world/field/FieldObjectManage.h"

void SettingPackets::SendTestChangeCharctor(int groupJob, int job, int grade, int sex) {
    if (Requests::IsLocked(UILock::Equip)) return; // one at a time
    CP_TEST packet;
    packet.iGroupJob = groupJob;
    packet.iJob = job;
    packet.iGrade = grade;
    packet.iGender = sex;
    Requests::Send(packet, UILock::Equip);
}
void SettingPackets::ReceiveTest(const SP_TEST& packet) {
    Game()._FieldObjectManage->Test_ChgCharactor(packet.dwFieldunique, packet.iGroupJob, packet.iJob, packet.iGrade,
                                                 packet.iGender, packet.iPCIndex);
}

static const Receives<&SettingPackets::ReceiveTest> characterTestMessages;
