#include "shell/load/CLoadMediator.h"

#include "shell/load/CLoadLayer.h"
#include "shell/load/CLoadModuleFacade.h"

CLoadMediator::CLoadMediator() : ScreenMediator(NAME) {
    opens<CLoadLayer>(LoadNote::ShowProgress);
}
