/*
 * Measures what the session adds to the plain parsing of a reply. itemList() makes the payload for
 * both benchmarks; one wraps it in a frame and sends it through MessageHandler and the session to
 * an observer, the other only parses it. The observer counts the items it sees, which shows at the
 * end whether each reply arrived.
 */
#include <benchmark/benchmark.h>

#include <memory>
#include <string>

#include "Item.pb.h"
#include "Protocol.pb.h"
#include "core/net/CNetManager.h"
#include "core/net/MessageHandler.h"
#include "engine/services/NotificationCenter.h"

// Replies from their bytes to the observer's call, beside the same payloads parsed by Protocol Buffers alone.
// The argument is the number of items in the reply.
namespace {

std::string itemList(int count) {
    proto::GetItemListResponseData reply;
    reply.set_token("3f1c9a0be5d24d67");
    for (int i = 0; i < count; ++i) {
        auto& item = *reply.add_items();
        item.set_id("goods-" + std::to_string(100000 + i));
        item.set_itemid(2000 + i);
        item.set_count(i % 7 + 1);
        item.set_slot(1);
        item.set_effectattr("charm");
        item.set_effectvalue("12");
    }
    // The partial form doesn't insist on required fields, so one that isn't set here is no error.
    // replyParsedAlone reads the payload with the matching partial call.
    return reply.SerializePartialAsString();
}

void replyThroughTheSession(benchmark::State& state) {
    const std::string payload = itemList(static_cast<int>(state.range(0)));
    CByteBuffer frame;
    // The header is three 16-bit values: the message's number, a zero and the payload's length. A
    // payload above 65,535 bytes would have its length cut off.
    frame << static_cast<unsigned short>(proto::GetItemListResponse) << static_cast<unsigned short>(0)
          << static_cast<unsigned short>(payload.size()) << payload;

    // Serves both as the observer's identity and as the count of items seen.
    const auto observer = std::make_shared<int>(0);
    engine::NotificationCenter::instance().add(observer, "GetItemListResponse", [&](engine::AnyRef object) {
        // Asking for the const type matches a wrapper whether it was posted as const or not;
        // without const, a const one would give null.
        const auto* wrapper = object.as<MessageWrapper>();
        const auto* reply = dynamic_cast<proto::GetItemListResponseData*>(wrapper->message.get());
        *observer += reply->items_size();
    });
    auto& session = CNetManager::getInstance();
    CByteBuffer received;
    for (auto _ : state) {
        MessageHandler::receive(received, frame.contents(), frame.size());
        MessageHandler::parseBuffer(received, session);
        session.update(0);
    }
    // Five items over 1,000 rounds must add up to 5,000.
    if (*observer != state.iterations() * state.range(0)) state.SkipWithError("replies got lost");
    CNetManager::shutdown();
}

void replyParsedAlone(benchmark::State& state) {
    const std::string payload = itemList(static_cast<int>(state.range(0)));
    for (auto _ : state) {
        // A new message in each round, so its allocation and release count as part of the time.
        const auto reply = std::make_unique<proto::GetItemListResponseData>();
        benchmark::DoNotOptimize(
            reply->ParsePartialFromArray(payload.data(), static_cast<int>(payload.size())));
    }
}

BENCHMARK(replyThroughTheSession)->Arg(0)->Arg(1)->Arg(5)->Arg(20)->Arg(100);
BENCHMARK(replyParsedAlone)->Arg(0)->Arg(1)->Arg(5)->Arg(20)->Arg(100);

}  // namespace
