// Two members of a team chat on the server of OurServer.cs. It prints "held" when all went as it should.
import assert from "node:assert/strict";
import { io } from "socket.io-client";

const { address, teamId, players } = JSON.parse(process.env.PEER_INPUT);
const text = "안녕 مرحبا 🐝 \"quoted\" ] \\";

const open = (namespace = "", transports = ["websocket"]) =>
    io(address + namespace, { path: "/chat/socket/", transports, forceNew: true, reconnection: false });
const next = (source, name) => new Promise(resolve => source.once(name, resolve));

async function enter(player) {
    const socket = open();
    assert.ok((await next(socket, "requestInfo")).cid);
    socket.emit("responseInfo", player);
    socket.emit("enterTeamChat", { teamId });
    assert.deepEqual(await next(socket, "enterTeamResult"), { result: true });
    return socket;
}

const [leader, member] = await Promise.all(players.map(enter));
const line = { teamId, type: "n", subType: "", userId: players[0].userId, userName: "Lea", message: text };
leader.emit("chat", line);
const heard = await next(member, "chat");
assert.equal(heard.context, text);
assert.ok(Math.abs(Date.now() - Date.parse(heard.createdAt)) < 60_000);

// Neither a line in another's name nor an attachment costs the connection, and answered pings keep it.
member.emit("chat", line);
assert.equal((await next(member, "error")).message, "not authorized");
member.emit("chat", Buffer.from([1, 2, 3]));
for (let pings = 0; pings < 3; pings++)
    await next(member.io, "ping");
member.emit("chatlog", { teamId });
assert.deepEqual(await next(member, "chatlog"), [heard]);

assert.equal((await next(open("/other"), "connect_error")).message, "Invalid namespace");
assert.equal((await next(open("", ["polling"]), "connect_error")).description, 400);

console.log("held");
process.exit();
