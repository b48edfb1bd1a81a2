#include "game/alliance/UIChatRequest.h"

FIELDS(UIChatRequest, _txtDescription, _txtButton, _progress, _button)
OPERATIONS(UIChatRequest, OnClick)

void UIChatRequest::Init(const Shared<ServerChatResponse>& data) { UNBUILT; }
