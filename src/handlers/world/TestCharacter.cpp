// Developers try other classes on their own character: the server changes it and tells everybody.
#include "handlers/NetworkProcess.h"

#include "game/GameMain.h"
#include "game/enums/Interface.h"
#include "protocol/Login.h"
#include "ui/framework/Requests.h"
#include "ui/framework/UIManager.h"
#include "world/field/FieldObjectManage.h"

// Asks the server to change the character's group, job, grade and sex, and applies the answer to
// the field. The request goes out with UILock::Equip, and ReceiveTest calls UILock_Off once the
// change is made. The answer names its character by field id.
void NetworkProcess::SendTestChangeCharctor(int groupJob, int job, int grade, int sex) {
    CP_TEST packet;
    packet.iGrade = grade;
    packet.iJob = job;
    packet.iGender = sex;
    packet.iGroupJob = groupJob;
    Requests::Send(packet, UILock::Equip);
}

void NetworkProcess::ReceiveTest(const SP_TEST& packet) {
    Game()._FieldObjectManage->Test_ChgCharactor(packet.dwFieldunique, packet.iGroupJob, packet.iJob, packet.iGrade,
                                                 packet.iGender, packet.iPCIndex);
    UIManager::instance->UILock_Off();
}
