#include "base/Base.h"
#include "base/net/SocketPacket.h"

// Whatever arrives is refused with an Error or read; what was read survives being written and read again.
extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
    try {
        SocketPacket packet = SocketPacket::Read(std::string_view((const char*)data, size));
        if (packet.kind == SocketPacket::Event || packet.kind == SocketPacket::Answer) {
            SocketPacket again = SocketPacket::Read(packet.Write());
            if (again.kind != packet.kind || again.name != packet.name || again.id != packet.id ||
                again.arguments != packet.arguments) {
                abort();
            }
        }
        packet.ArgumentText();
    } catch (const Error&) {
    }
    return 0;
}
