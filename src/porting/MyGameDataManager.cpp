#include "porting/MyGameDataManager.h"

namespace Kx {

void MyGameDataManager::LocalData_InitGameData() {}
bool MyGameDataManager::InitGameData(std::string_view) { return true; }

}  // namespace Kx
