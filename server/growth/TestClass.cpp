// For developers: shows their character as another class, until it enters a map again.
#include "protocol/Login.h"
#include "server/Feature.h"
#include "server/Table.h"

namespace Server {

static void TryClass(GameServer& server, Session& session, const CP_TEST& request) {
    constexpr int Man = 0, ManInTable = 1;
    SP_TEST answer;
    answer.dwFieldunique = session.Playing->Id;
    answer.iGrade = request.iGrade;
    answer.iJob = request.iJob;
    answer.iGender = request.iGender;
    answer.iGroupJob = request.iGroupJob;
    // The model for that class and sex, if possible one of the same grade.
    for (const Table::Row& row : server.world.ClientTable("PCInfo").Rows()) {
        const bool isOfSex = (row.Int("sex") == ManInTable) == (request.iGender == Man);
        if (row.Int("job") != request.iJob || !isOfSex) continue;
        if (answer.iPCIndex == 0 || row.Int("grade") == request.iGrade) answer.iPCIndex = row.Int("id");
        if (row.Int("grade") == request.iGrade) break;
    }
    session.Send(answer);
}
static const Answers<TryClass> classes(Stage::Playing);

} // namespace Server
