# They look for their owners.
cast ren 101 レン | Ren
cast mio 104 ミオ | Mio
bg 1
music 10102
fade in 0.6
: 街道は、かさでいっぱいだった。 | The road was full of umbrellas.
enter mio 150
mio: 四十二本。全員、忘れもの。全員、きげんが悪い。 | Forty-two. All of them forgotten. All of them cross.
enter ren -150
ren: どこへ行くんだろう。 | Where are they going?
mio: 持ちぬしのところ。でも、だれも道を知らないの。 | To their owners. But none of them knows the way.
ren: それなら郵便の仕事だ。 | Then it's a job for the post.
mio: いちばん大きい子の柄に、あて名があるよ。見せてくれるかは、べつとして。 | There's an address on the handle of the largest. Whether it lets us look is another matter.
fade out 0.6
